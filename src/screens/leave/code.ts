export { LeaveAudit } from './leave-audit';
export { LeaveCreate } from './leave-create';
export { LeaveDetail } from './leave-detail';
export { LeaveMgt } from './leave-mgt';
