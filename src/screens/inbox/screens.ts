export const screens = {
  ActivityAudit: () => import('./activity-audit').then((m) => m.ActivityAudit),
  ActivityFilter: () => import('./activity-filter').then((m) => m.ActivityFilter),
  ActivityMgt: () => import('./activity-mgt').then((m) => m.ActivityMgt),
  ActivityTodo: () => import('./activity-todo').then((m) => m.ActivityTodo),
  AuditFilter: () => import('./audit-filter').then((m) => m.AuditFilter),
  AuditList: () => import('./audit-list').then((m) => m.AuditList),
  MessageList: () => import('./message-list').then((m) => m.MessageList),
  PendingAuditListForUser: () =>
    import('./pending-audit-list-for-user').then((m) => m.PendingAuditListForUser),
};
