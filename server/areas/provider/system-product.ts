import { Prod } from '@app/pms/entity/prod';
import { editions } from '@server/areas/company/editions';
import { systemProvider } from '@server/areas/cross-company';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';

export const systemProductActions: Area = signedIn({ getSystemProdByAttr });

/** An edition as a product of the system's provider. The edition's kind serves as its id. */
function getSystemProdByAttr(call: Call): Partial<Prod> {
  const kind = call.number('prod.num1');
  const { name } =
    editions.find((edition) => edition.kind === kind) ?? refuse('This was not found');
  return { prodId: kind, num1: kind, name, owner: systemProvider(call).entId };
}
