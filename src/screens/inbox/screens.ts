/*
 * Names the inbox screens and loads their component on request.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';

/**
 * Two names share this component; their preset `of` decides whether it offers the kinds of notices
 * or of approvals.
 */
const kindFilter = () => code().then((m) => m.KindFilter);

export const screens = {
  ActivityAudit: () => code().then((m) => m.ActivityAudit),
  ActivityFilter: preset(kindFilter, { of: 'notices' }),
  ActivityMgt: () => code().then((m) => m.ActivityMgt),
  ActivityTodo: () => code().then((m) => m.ActivityTodo),
  AuditFilter: preset(kindFilter, { of: 'approvals' }),
  AuditList: () => code().then((m) => m.AuditList),
  MessageList: () => code().then((m) => m.MessageList),
  PendingAuditListForUser: () => code().then((m) => m.PendingAuditListForUser),
};
