import formBody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import webSocket from '@fastify/websocket';
import Fastify, { FastifyInstance, FastifyRequest } from 'fastify';
import { SystemParam } from '@app/core/entity/system-param';
import { Answer, FileAnswer } from './action';
import { Form, Upload } from './call';
import { clientFiles } from './client-files';
import { Dispatcher } from './dispatcher';
import { Refusal } from './refusal';
import { translate } from './texts';

const FORM_LIMIT = 1 << 20;
const UPLOAD_LIMIT = 15 << 20;

interface ActionRoute {
  Params: { area: string; action: string };
  Querystring: Form;
}

export interface ServerOptions {
  dispatcher: Dispatcher;
  /** The credentials that every client sends with each form. */
  appId: string;
  appSecret: string;
  /** The folder of the built client, served from the same address. */
  client?: string;
}

/** Speaks the clients' protocol: forms in, envelopes out, files by their address, a socket. */
export async function createServer(options: ServerOptions): Promise<FastifyInstance> {
  const { dispatcher, client } = options;
  const server = Fastify({
    bodyLimit: FORM_LIMIT,
    routerOptions: { querystringParser: readFields },
  });
  await server.register(formBody, { parser: readFields });
  await server.register(multipart, {
    limits: { fileSize: UPLOAD_LIMIT, files: 1 },
    // An oversized file is answered with a refusal, which the app can show.
    throwFileSizeLimit: false,
  });
  await server.register(webSocket, { options: { maxPayload: FORM_LIMIT } });

  server.get('/ws/notification', { websocket: true }, (socket) =>
    dispatcher.notifier.accept(socket),
  );

  server.post<ActionRoute>('/:area/:action.action', async (request, reply) => {
    const path = `${request.params.area}/${request.params.action}`;
    if (dispatcher.find(path)?.run.download) return reply.code(405).header('allow', 'GET').send();
    const { form, upload, truncated } = await readForm(request);
    const { code, data } = await toEnvelope(form, () => {
      if (form['appId'] !== options.appId || form['appSecret'] !== options.appSecret) {
        throw new Refusal('This app is not known here');
      }
      if (truncated) throw new Refusal('The file is too large');
      return dispatcher.perform(path, form, upload);
    });
    if (!upload && !dispatcher.find(path)?.run.content) return { code: String(code), data };
    return reply.type('text/plain').send(`${code}|${data.replaceAll('|', '&#124;')}`);
  });

  server.get<ActionRoute>('/:area/:action.action', async ({ params, query }, reply) => {
    const path = `${params.area}/${params.action}`;
    if (!dispatcher.find(path)?.run.download) return reply.code(404).send();
    try {
      const { type, bytes } = dispatcher.perform(path, query) as FileAnswer;
      return reply
        .type(type)
        .header('x-content-type-options', 'nosniff')
        .send(await bytes);
    } catch (error) {
      const code = error instanceof Refusal ? 403 : 500;
      return reply.code(code).type('text/plain').send(errorText(error));
    }
  });

  if (client) await server.register(clientFiles, { root: client });
  return server;
}

/** Of a field that comes twice, the last one counts. */
function readFields(text: string): Form {
  return Object.fromEntries(new URLSearchParams(text));
}

interface Posted {
  form: Form;
  upload?: Upload;
  /** The file exceeded the size limit and was cut off. */
  truncated?: boolean;
}

async function readForm(request: FastifyRequest): Promise<Posted> {
  if (!request.isMultipart()) return { form: (request.body ?? {}) as Form };
  const form: Form = {};
  let upload: Upload | undefined;
  let truncated = false;
  for await (const part of request.parts()) {
    if (part.type === 'field') form[part.fieldname] = String(part.value);
    else if (part.fieldname === 'upload') {
      upload = { name: part.filename, bytes: await part.toBuffer() };
      truncated = part.file.truncated;
    } else part.file.resume();
  }
  return { form, upload, truncated };
}

/** The envelope's code and data. */
async function toEnvelope(
  { lang }: Form,
  work: () => Answer | Promise<Answer>,
): Promise<{ code: number; data: string }> {
  try {
    const answer = await work();
    const data = typeof answer === 'string' ? translate(answer, lang) : JSON.stringify(answer);
    return { code: SystemParam.RESULT_OK, data };
  } catch (error) {
    return { code: SystemParam.RESULT_NOK, data: errorText(error, lang) };
  }
}

/** A refusal is shown as it is. Any other error is logged, and the user gets a general text. */
function errorText(error: unknown, lang?: string): string {
  if (error instanceof Refusal) return translate(error.message, lang, error.values);
  console.error(error);
  return translate('Something went wrong on the server', lang);
}
