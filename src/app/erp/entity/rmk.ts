import { schema } from '@app/core/entity/schema';

/** A free text beside a record: a document's memo, or a note that a company keeps for its orders. */
export class Rmk {
  rmkId?: number;
  /** The id of the record; for a preset note, that of the company. */
  owner?: number;
  type?: number;
  stat?: number;
  rmk1 = '';

  static readonly schema = schema<Rmk>('Rmk', {
    rmkId: 'int',
    owner: 'int',
    type: 'int',
    stat: 'int',
  });
}
