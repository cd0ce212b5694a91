export { ActivityAudit } from './activity-audit';
export { ActivityMgt } from './activity-mgt';
export { ActivityTodo } from './activity-todo';
export { AuditList } from './audit-list';
export { KindFilter } from './kind-filter';
export { MessageList } from './message-list';
export { PendingAuditListForUser } from './pending-audit-list-for-user';
