export const screens = {
  AuditFilter: () => import('./audit-filter').then((m) => m.AuditFilter),
  MessageList: () => import('./message-list').then((m) => m.MessageList),
  PendingAuditListForUser: () =>
    import('./pending-audit-list-for-user').then((m) => m.PendingAuditListForUser),
};
