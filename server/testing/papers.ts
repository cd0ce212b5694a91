import { extractText } from 'unpdf';
import { FileAnswer } from '@server/channel/action';
import { DemoUser } from '@server/demo/demo-user';

/** The text of a paper that a user prints: `await textOf(mei, 'trans/download', { type, inv: { invId } })`. */
export async function textOf(
  user: DemoUser,
  path: string,
  form: Parameters<DemoUser['do']>[1],
): Promise<string> {
  const { bytes } = user.do(path, form) as FileAnswer;
  return (await extractText(new Uint8Array(await bytes), { mergePages: true })).text;
}
