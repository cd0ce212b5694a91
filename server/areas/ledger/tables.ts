import { Stmt } from '@app/fms/entity/stmt';
import { table } from '@server/store/table';

export const stmts = table(Stmt, {
  stmtId: 'id',
  parId: 'int',
  code: 'text',
  name: 'text',
  labelName: 'text',
  kind: 'int',
  catgyVal: 'int',
  catgyName: 'text',
  val: 'int',
  ord: 'int',
  curr: 'text',
  accountKind: 'int',
  stat: 'int',
});
