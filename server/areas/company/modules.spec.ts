import { Module } from '@app/cms/entity/module';
import { FuncParam } from '@app/core/entity/func-param';
import { Audit } from '@app/crm/entity/audit';
import { Activity } from '@app/erp/entity/activity';
import { hasRight, siteGrants } from '@server/channel/rights';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';

const NO_RIGHT = 'You do not have the right to do this';
const [mei, priya, chen] = openDemo().users('mei', 'priya', 'chen');

const listed = (user: DemoUser, action: string) =>
  (user.do(`module/${action}`, {}) as { Module: Module[] }).Module;
const openNames = () => listed(mei, 'getCurrWebSiteModuleList').map(({ name }) => name);
const features = () => siteGrants(mei.call()).map(({ val }) => val);
const modules = listed(mei, 'getModuleList');

it("closes a module for all the company's staff, and opens it again as it was", () => {
  const before = features();
  const moduleIdList = modules.find(({ name }) => name === 'Claim')!.moduleId;
  const mayClaim = (user: DemoUser) => hasRight(user.call(), FuncParam.CLAIMEDIT);
  expect(() => priya.do('module/closeWebSiteModuleList', { moduleIdList })).toThrow(NO_RIGHT);

  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(openNames()).not.toContain('Claim');
  expect([mei, priya, chen].map(mayClaim)).toEqual([false, false, true]);

  mei.do('module/openWebSiteModuleList', { moduleIdList });
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  expect(features()).toEqual(before);
  expect(mayClaim(priya)).toBe(true);
});

it("keeps a closed module's documents off the lists of what waits, until it is opened", () => {
  const moduleIdList = modules.find(({ name }) => name === 'Leaves')!.moduleId;
  const waiting = () =>
    ['activity/getPendingAuditNotificationActivityList', 'audit/getCurrUserNeedAuditList']
      .flatMap((action) => Object.values(mei.do(action, {}))[0] as (Activity & Audit)[])
      .map(({ ref, custRef }) => custRef ?? ref);
  const before = waiting();
  const others = before.filter((ref) => !ref.startsWith('LV-'));
  expect(others).not.toEqual(before);

  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(waiting()).toEqual(others);
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  expect(waiting()).toEqual(before);
});

it("never gives the provider's right, nor takes the one to open modules again", () => {
  const moduleIdList = modules.map(({ moduleId }) => moduleId).join();
  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(openNames()).toEqual([]);
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  expect(openNames()).toHaveLength(modules.length);
  expect(features()).not.toContain(FuncParam.WEBSITEMGT);
  expect(() => mei.do('module/openWebSiteModuleList', { moduleIdList: 99 })).toThrow('No Data');
});
