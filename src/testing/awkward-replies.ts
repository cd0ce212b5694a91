interface Envelope {
  code: string;
  data?: string;
}

const changes = new Map<string, (reply: Envelope) => Envelope>();

/** Changes the next reply to an action such as "prod/createProd". The server still performs it. */
export function changeNextReply(action: string, change: (reply: Envelope) => Envelope): void {
  changes.set(action, change);
}

/**
 * The central server may write its replies less tidily than ours. This rewrites every reply that
 * passes through `fetch` in the most awkward way that a client has to accept.
 */
export function makeRepliesAwkward(): void {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const response = await fetch(...request);
    if (!response.headers.get('content-type')?.includes('json')) return response;
    const action = /(\w+\/\w+)\.action/.exec(String(request[0]))?.[1] ?? '';
    const sent = (await response.json()) as Envelope;
    const reply = { ...sent, ...rewrite(action, sent) };
    const change = changes.get(action);
    changes.delete(action);
    return Response.json(change?.(reply) ?? reply, response);
  };
}

function rewrite(action: string, { code, data = '' }: Envelope): Envelope {
  // An order for a payment app is signed, so it is sent as it stands.
  if (action.startsWith('payonline/getAppPayment')) return { code, data };
  if (!data.startsWith('{')) return { code, data: escapeText(data) };
  const sent = JSON.parse(data) as { rmk1?: string };
  if (action === 'rmk/getRmkByAttr' && !sent.rmk1) return { code: '1', data: 'No Data' };
  return { code, data: JSON.stringify(sent, (_, value) => rewriteValue(value)) };
}

function rewriteValue(value: unknown): unknown {
  if (typeof value === 'number') return String(value);
  if (value === '') return null;
  if (typeof value === 'string') return escapeText(value);
  return Array.isArray(value) && !value.length ? undefined : value;
}

/** The address of a file is sent as it stands. */
function escapeText(text: string): string {
  return text.includes('.action?') ? text : text.replaceAll('&', '&amp;').replaceAll("'", '&#39');
}
