import { readdirSync, readFileSync } from 'node:fs';
import { areas } from '.';

function sources(folder: string, path: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => path.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'));
}

/** Every operation of the client's services, with the actions that it can post to. */
function operations(): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const service of sources('src/app', /service.*\.ts$/)) {
    let operation = '';
    for (const line of service.split('\n')) {
      operation = /^ {2}(\w+)\(/.exec(line)?.[1] ?? operation;
      const action = /'(\w+\/\w+)\.action'/.exec(line)?.[1];
      if (action) found.set(operation, [...(found.get(operation) ?? []), action]);
    }
  }
  return found;
}

/** Asked only on the way to screens that there aren't yet. */
const later = [
  'mny/createInvWithItmsByDO',
  'mny/createInvWithItmsByTrans',
  'mny/deleteInvList',
  'mny/gotoEditInvWithDO',
  'mny/gotoMnyTransPaymentWithoutPayee',
  'mny/gotoMnyTransReceivingWithoutPayer',
  'trans/startCheckTransJob',
  'transf/cancelProdTransfList',
  'transf/createDOWithItmsByTrans',
  'transf/deleteProdTransfListByStat',
  'transf/delyProdTransfList',
  'transf/gotoPickingByAuto',
];

it('answers everything that a screen asks', () => {
  const text = sources('src/screens', /\.ts$/).join('\n');
  const missing = [...operations()]
    .filter(([operation]) => text.includes(`.${operation}(`))
    .flatMap(([, actions]) => actions)
    .filter((action) => {
      const [area, name] = action.split('/');
      return !areas[area]?.[name];
    });
  expect(missing.filter((action) => !later.includes(action))).toEqual([]);
});
