import { Numeric, codeOf } from '@app/core/entity/code';
import { SystemParam } from '@app/core/entity/system-param';

interface Named {
  name: string;
  subProd?: Numeric;
  subName?: string;
}

/** A sub price goes by the name of its product and its own: "Masala Chai - 500 g pouch". */
export function prodName({ name, subProd, subName }: Named): string {
  return codeOf(subProd) === SystemParam.RS_YES ? `${name} - ${subName}` : name;
}
