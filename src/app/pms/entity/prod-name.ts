import { SystemParam } from '@app/core/entity/system-param';

interface Named {
  name: string;
  subProd?: number;
  subName?: string;
}

/** A product's name; for a sub price, followed by its own: "Masala Chai - 500 g pouch". */
export function prodName({ name, subProd, subName }: Named): string {
  return subProd === SystemParam.RS_YES ? `${name} - ${subName}` : name;
}
