export { AssignAudit } from './approval/assign-audit';
export { DocumentAudit } from './approval/document-audit';
export { DateFilter } from './list/date-filter';
export { StaffFilter } from './list/staff-filter';
export { PhotoViewer } from './photo/photo-viewer';
