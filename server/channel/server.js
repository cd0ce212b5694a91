/*
 * Offers a house's actions over HTTP and its notifier over a WebSocket. A POST passes through
 * readForm, which gathers the fields and any uploaded file, then through attempt, which turns the
 * result of house.perform, or its failure, into a code and a text. A GET skips both: it runs
 * download actions alone and answers with bytes or an HTTP status. The returned server isn't
 * listening yet; its caller starts it.
 */
import formBody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import fileServer from '@fastify/static';
import webSocket from '@fastify/websocket';
import Fastify from 'fastify';
import { SystemParam } from '@app/core/entity/system-param';
import { Refusal } from './refusal';
import { translate } from './texts';
const FORM_LIMIT = 1 << 20;
const UPLOAD_LIMIT = 15 << 20;
/** Speaks the clients' protocol: forms in, envelopes out, files by their address, a socket. */
export async function createServer(options) {
  const { house, client } = options;
  const server = Fastify({ bodyLimit: FORM_LIMIT });
  await server.register(formBody);
  await server.register(multipart, { limits: { fileSize: UPLOAD_LIMIT, files: 1 } });
  await server.register(webSocket);
  server.get('/ws/notification', { websocket: true }, (socket) => house.notifier.welcome(socket));
  server.post('/:area/:action.action', async (request, reply) => {
    const path = `${request.params.area}/${request.params.action}`;
    const { form, upload } = await readForm(request);
    // The app check runs inside attempt, so a wrong appId or appSecret gets the same envelope as
    // other refusals and doesn't reach house.perform.
    const { code, data } = attempt(form, () => {
      if (form['appId'] !== options.appId || form['appSecret'] !== options.appSecret) {
        throw new Refusal('This app is not known here');
      }
      return house.perform(path, form, upload);
    });
    if (!upload && !house.find(path)?.content) return { code: String(code), data };
    // The first bar ends the code, so bars within the data are escaped: code 0 with "a|b" goes out
    // as "0|a&#124;b".
    return reply.type('text/plain').send(`${code}|${data.replaceAll('|', '&#124;')}`);
  });
  server.get('/:area/:action.action', async ({ params, query }, reply) => {
    const path = `${params.area}/${params.action}`;
    if (!house.find(path)?.download) return reply.code(404).send();
    try {
      const { type, bytes } = house.perform(path, query);
      return reply
        .type(type)
        .header('x-content-type-options', 'nosniff')
        .send(await bytes);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return reply.code(403).type('text/plain').send(error.message);
    }
  });
  if (client) await server.register(fileServer, { root: client, preCompressed: true });
  return server;
}
async function readForm(request) {
  if (!request.isMultipart()) return { form: request.body ?? {} };
  const form = {};
  let upload;
  // The parts share one stream and come in order. A file under another name than "upload" is
  // drained with resume, or the loop would wait for the next part in vain.
  for await (const part of request.parts()) {
    if (part.type === 'field') form[part.fieldname] = String(part.value);
    else if (part.fieldname === 'upload') {
      upload = { name: part.filename, bytes: await part.toBuffer() };
    } else part.file.resume();
  }
  return { form, upload };
}
/** The envelope's code and data; a refusal is a sentence, any other failure only a word of regret. */
function attempt({ lang = '' }, work) {
  try {
    const answer = work();
    const data = typeof answer === 'string' ? translate(answer, lang) : JSON.stringify(answer);
    return { code: SystemParam.RESULT_OK, data };
  } catch (error) {
    if (error instanceof Refusal) {
      return {
        code: SystemParam.RESULT_NOK,
        data: translate(error.message, lang, error.values),
      };
    }
    console.error(error);
    return {
      code: SystemParam.RESULT_NOK,
      data: translate('Something went wrong on the server', lang),
    };
  }
}
