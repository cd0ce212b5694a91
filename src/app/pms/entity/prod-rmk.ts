import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** An article of the help, which belongs to a product of the system itself. */
export class ProdRmk extends BaseEntity {
  /** Language code, such as "en" */
  text1 = '';
  /** Title */
  text2 = '';
  text3 = '';
  /** The text, as markup. Lists come without it. */
  rmk = '';
  prodRmkId?: number;
  prodId?: number;
  /** Help, or questions and answers: a `PRODRMK_T_` code. */
  prodType?: number;
  /** Place in the list */
  num1?: number;
  num2?: number;
  crtDate?: string;
  editDate?: string;
  stat?: number;

  static readonly schema = schema<ProdRmk>('ProdRmk', {
    rmk: 'raw',
    prodRmkId: 'int',
    prodId: 'int',
    prodType: 'int',
    num1: 'int',
    num2: 'int',
    stat: 'int',
  });
}
