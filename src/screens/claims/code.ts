export { ClaimAudit } from './claim-audit';
export { ClaimCreate } from './claim-create';
export { ClaimDetail } from './claim-detail';
export { ClaimMgt } from './claim-mgt';
