import compress from '@fastify/compress';
import webSocket from '@fastify/websocket';
import Fastify, { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { SystemParam } from '@app/core/entity/system-param';
import { NumberTooLarge } from '@server/store/store';
import { Answer, FileAnswer, FirstTryAnswer, JsonAnswer } from './action';
import { acceptForms, parseForm, readBody } from './body';
import { Form } from './call';
import { clientFiles } from './client-files';
import { Dispatcher } from './dispatcher';
import { Refusal } from './refusal';
import { translate } from './texts';

interface ActionRoute {
  Params: { area: string; action: string };
  Querystring: Form;
}

interface ServerOptions {
  dispatcher: Dispatcher;
  /** The credentials that every client sends with each form. */
  appId: string;
  appSecret: string;
  /** The folder of the built client, served from the same address. */
  client?: string;
}

/** In bytes. An app sends little more than its token through its socket. */
const LONGEST_MESSAGE = 4096;

/** In ms. A request or a reply that stands still for so long is given up, however large it is. */
const STANDSTILL = 60_000;

/** Speaks the clients' protocol: forms in, envelopes out, files by their address, a socket. */
export async function createServer(options: ServerOptions): Promise<FastifyInstance> {
  const { dispatcher, client } = options;
  const server = Fastify({
    connectionTimeout: STANDSTILL,
    routerOptions: { querystringParser: parseForm },
  });
  const isKnownApp = (form: Form) =>
    form['appId'] === options.appId && form['appSecret'] === options.appSecret;
  const mayUpload = (form: Form) =>
    isKnownApp(form) && !dispatcher.sessions.closeIfEnded(form['accessToken'] ?? '');
  await acceptForms(server);
  // At its lowest level, which makes a long list thirty times smaller in next to no time.
  await server.register(compress, { encodings: ['gzip'], zlibOptions: { level: 1 } });
  await server.register(webSocket, { options: { maxPayload: LONGEST_MESSAGE } });

  server.get('/ws/notification', { websocket: true }, (socket) =>
    dispatcher.notifier.accept(socket),
  );

  server.post<ActionRoute>(
    '/:area/:action.action',
    { errorHandler: refuseBody },
    async (request, reply) => {
      const path = `${request.params.area}/${request.params.action}`;
      if (dispatcher.find(path)?.run.download) return reply.code(405).header('allow', 'GET').send();
      const { form, upload, truncated } = await readBody(request, mayUpload);
      const isOpen = () => !request.socket.destroyed;
      const { code, data, firstTry } = await toEnvelope(form, () => {
        if (!isKnownApp(form)) throw new Refusal('This app is not known here');
        if (truncated) throw new Refusal('The file is too large');
        const origin = `${request.protocol}://${request.host}`;
        const number = request.query['r'];
        return dispatcher.perform(path, { ...form, origin }, { upload, number, isOpen });
      });
      if (!request.isMultipart() && !dispatcher.find(path)?.run.content)
        return { code: String(code), data, firstTry };
      return sendBarSeparated(reply, code, data);
    },
  );

  server.get<ActionRoute>('/:area/:action.action', async (request, reply) => {
    const { params, query, headers, socket } = request;
    const path = `${params.area}/${params.action}`;
    if (!dispatcher.find(path)?.run.download) return reply.code(404).send();
    // Only a page that is opened without the app speaks the browser's language.
    const lang = query['accessToken'] ? undefined : headers['accept-language'];
    try {
      const isOpen = () => !socket.destroyed;
      const answer = await dispatcher.perform(path, { ...query, lang }, { isOpen });
      const { type, bytes } = answer as FileAnswer;
      return reply
        .type(type)
        .header('x-content-type-options', 'nosniff')
        .send(await bytes);
    } catch (error) {
      const code = error instanceof Refusal ? 403 : 500;
      return reply.code(code).type('text/plain; charset=utf-8').send(errorText(error, lang));
    }
  });

  if (client) await server.register(clientFiles, { root: client });
  return server;
}

/** Answers a body that is no form, is malformed or is too large. */
function refuseBody(_: Error, request: FastifyRequest, reply: FastifyReply): void {
  // The form that names the caller's language is what couldn't be read.
  const lang = request.headers['accept-language'];
  const data = translate('The request is too large or can not be read', lang);
  const code = SystemParam.RESULT_NOK;
  if (request.isMultipart()) sendBarSeparated(reply, code, data);
  else reply.send({ code: String(code), data });
}

function sendBarSeparated(reply: FastifyReply, code: number, data: string): FastifyReply {
  return reply.type('text/plain').send(`${code}|${data.replaceAll('|', '&#124;')}`);
}

/** The envelope's code and data, and whether they answer an earlier try with another content. */
async function toEnvelope(
  { lang }: Form,
  work: () => Answer | Promise<Answer>,
): Promise<{ code: number; data: string; firstTry?: true }> {
  const code = SystemParam.RESULT_OK;
  try {
    const answer = await work();
    if (!(answer instanceof FirstTryAnswer)) return { code, data: answerText(answer, lang) };
    return { code, data: answerText(answer.answer, lang), firstTry: true };
  } catch (error) {
    return { code: SystemParam.RESULT_NOK, data: errorText(error, lang) };
  }
}

function answerText(answer: Answer, lang?: string): string {
  if (typeof answer === 'string') return translate(answer, lang);
  return answer instanceof JsonAnswer ? answer.json : JSON.stringify(answer);
}

/** A refusal is shown as it is. Any other error is logged, and the user gets a general text. */
function errorText(error: unknown, lang?: string): string {
  if (error instanceof Refusal) return translate(error.message, lang, error.values);
  if (error instanceof NumberTooLarge) return translate('The number is too large', lang);
  console.error(error);
  if ((error as { code?: string }).code === 'SQLITE_FULL') {
    return translate('The disk of the server is full', lang);
  }
  return translate('Something went wrong on the server', lang);
}
