import { preset } from '@screens/base/navigation/preset';

const kindFilter = () => import('./kind-filter').then((m) => m.KindFilter);

export const screens = {
  ActivityAudit: () => import('./activity-audit').then((m) => m.ActivityAudit),
  ActivityFilter: preset(kindFilter, { of: 'notices' }),
  ActivityMgt: () => import('./activity-mgt').then((m) => m.ActivityMgt),
  ActivityTodo: () => import('./activity-todo').then((m) => m.ActivityTodo),
  AuditFilter: preset(kindFilter, { of: 'approvals' }),
  AuditList: () => import('./audit-list').then((m) => m.AuditList),
  MessageList: () => import('./message-list').then((m) => m.MessageList),
  PendingAuditListForUser: () =>
    import('./pending-audit-list-for-user').then((m) => m.PendingAuditListForUser),
};
