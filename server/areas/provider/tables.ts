import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { table } from '@server/store/table';

/** The provider's articles of the help. `prodId` is the kind of site that one is for. */
export const articles = table(
  ProdRmk,
  {
    prodRmkId: 'id',
    prodId: 'int',
    prodType: 'int',
    num1: 'int',
    text1: 'text',
    text2: 'text',
    rmk: 'note',
    stat: 'int',
  },
  { missing: 'The article was not found' },
);
