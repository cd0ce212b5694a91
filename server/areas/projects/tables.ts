/*
 * Defines the table of projects, which the project actions, the demo and the tests all read and
 * write through prjs.
 */
import { Prj } from '@app/pms/entity/prj';
import { catgyDatas } from '@server/areas/settings/tables';
import { table } from '@server/store/table';

/**
 * A form can set what stands under form, whereas prjId and stat are declared apart from it. The
 * reference to catgyDatas doesn't tell a project category from a department, so the actions that
 * save a project check the type themselves.
 */
export const prjs = table(
  Prj,
  { prjId: 'id', stat: 'int' },
  {
    missing: 'The project was not found',
    form: { parId: 'parent', catgyId: catgyDatas, name: 'text', sDescri: 'note' },
    search: ['name'],
  },
);
