/*
 * Fills the demo companies with project categories and their projects. Everything is created
 * through the same actions that a client calls, so demo data passes the same checks as entered
 * data. A category has to exist before its projects, because each project is posted with the
 * category's id.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { catgyDatas } from '@server/areas/settings/tables';
import { DemoUsers } from '@server/demo/demo-user';

/** The projects of each company, by their category. */
const PROJECTS = {
  mei: {
    'Customer Sites': ['Harbour Hotel Pantry', 'Orchard Pop-up Store'],
    Internal: ['Warehouse Refit'],
  },
  chen: { 客户项目: ['浦东门店陈列', '春季茶叶展'], 内部项目: ['仓库改造'] },
};

/**
 * For mei this makes two categories and three projects: two under Customer Sites, then one under
 * Internal.
 */
export function demo(user: DemoUsers): void {
  for (const [userName, categories] of Object.entries(PROJECTS)) {
    const boss = user(userName);
    for (const [category, names] of Object.entries(categories)) {
      // The type goes with the name because catgyDatas holds other kinds of category too, such as
      // departments. The same object is the posted form and, two lines on, the search criteria.
      const catgyData = { name: category, type: TypeParam.CATGYDATA_T_PRJ };
      boss.do('prod/createCatgyData', { catgyData });
      // The id is read back from the store by name and type, not taken from the action's answer. A
      // category name must therefore be unique within its company here, or the projects could land
      // under an earlier one.
      const { catgyId } = boss.store.first(catgyDatas, catgyData)!;
      for (const name of names) boss.do('prj/createPrj', { prj: { name, catgyId } });
    }
  }
}
