/*
 * Maps screen names to functions that fetch their classes through `code()` when called.
 */
import { code } from '@screens/base/navigation/code';

/**
 * The keys are the names used to open a screen, as in `modal('PhotoViewer', …)`.
 */
export const screens = {
  AssignAudit: () => code().then((m) => m.AssignAudit),
  PhotoViewer: () => code().then((m) => m.PhotoViewer),
};

// Domains register these under names of their own.
export const dateFilter = () => code().then((m) => m.DateFilter);
export const documentAudit = () => code().then((m) => m.DocumentAudit);
export const staffFilter = () => code().then((m) => m.StaffFilter);
