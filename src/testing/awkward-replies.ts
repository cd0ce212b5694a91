/**
 * The central server may write its replies less tidily than ours. This rewrites every reply that
 * passes through `fetch` in the most awkward way that a client has to accept.
 */
export function makeRepliesAwkward(): void {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const response = await fetch(...request);
    if (!response.headers.get('content-type')?.includes('json')) return response;
    return Response.json(rewrite(String(request[0]), await response.json()), response);
  };
}

function rewrite(url: string, { code, data }: { code: string; data: string }) {
  if (!data.startsWith('{')) return { code, data: escapeText(data) };
  const sent = JSON.parse(data) as { rmk1?: string };
  if (url.includes('/getRmkByAttr.') && !sent.rmk1) return { code: '1', data: 'No Data' };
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
