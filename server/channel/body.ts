import type { IncomingMessage } from 'node:http';
import formBody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import { FastifyInstance, FastifyRequest } from 'fastify';
import { Form, Upload } from './call';

/** In bytes. */
const FORM_LIMIT = 1 << 20;
const UPLOAD_LIMIT = 15 << 20;
const MOST_UPLOAD_FIELDS = 32;

/** In ms. So long may a form take to arrive. */
const PATIENCE = 60_000;
/** In bytes per ms. An upload that takes longer has to keep this pace, below which the app gives up too. */
const SLOWEST_UPLOAD = 10;

/** Lets the server take forms, with or without a file, and no other kind of body. */
export async function acceptForms(server: FastifyInstance): Promise<void> {
  server.removeAllContentTypeParsers();
  server.addHook('onRequest', async ({ raw }) => watchPace(raw));
  await server.register(formBody, { parser: parseForm, bodyLimit: FORM_LIMIT });
  await server.register(multipart, {
    limits: {
      files: 1,
      fileSize: UPLOAD_LIMIT,
      fields: MOST_UPLOAD_FIELDS,
      fieldSize: FORM_LIMIT / MOST_UPLOAD_FIELDS,
    },
    // An oversized file is answered with a refusal, which the app can show.
    throwFileSizeLimit: false,
  });
}

/** Closes the connection of a body that crawls in, since what has come of it fills the memory. */
function watchPace(request: IncomingMessage): void {
  const { socket, headers } = request;
  const isUpload = headers['content-type']?.startsWith('multipart/');
  const { bytesRead } = socket;
  const start = Date.now();
  const timer = setInterval(() => {
    const overtime = Date.now() - start - PATIENCE;
    const expected = isUpload ? overtime * SLOWEST_UPLOAD : Infinity;
    if (request.complete) clearInterval(timer);
    else if (overtime > 0 && socket.bytesRead - bytesRead < expected) socket.destroy();
  }, PATIENCE / 10);
  request.once('close', () => clearInterval(timer));
}

/** Of a field that comes twice, the last one counts. */
export function parseForm(text: string): Form {
  return Object.fromEntries(new URLSearchParams(text));
}

interface Posted {
  form: Form;
  upload?: Upload;
  /** The file exceeded the size limit and was cut off. */
  truncated?: boolean;
}

/**
 * Rejects if a multipart body is malformed or exceeds its limits. A file is kept only if `mayUpload`
 * accepts the fields before it, so that strangers can't fill the memory.
 */
export async function readBody(
  request: FastifyRequest,
  mayUpload: (form: Form) => boolean,
): Promise<Posted> {
  if (!request.isMultipart()) return { form: (request.body ?? {}) as Form };
  const form: Form = {};
  let upload: Upload | undefined;
  let truncated = false;
  for await (const part of request.parts()) {
    if (part.type === 'field') {
      if (part.valueTruncated) throw new Error(`The field ${part.fieldname} is too long`);
      form[part.fieldname] = String(part.value);
    } else if (part.fieldname === 'upload' && mayUpload(form)) {
      upload = { name: part.filename, bytes: await part.toBuffer() };
      truncated = part.file.truncated;
    } else part.file.resume();
  }
  return { form, upload, truncated };
}
