/*
 * Serves the jobs of staff: listing, reading, creating, starting, closing and deleting them. The
 * state comes from the action that was called and not from the form. Creating and updating both
 * pass `checkJob` before anything is stored, and starting or closing a stored job is an ordinary
 * update with a state added. Answers that carry a job also get the project's name, which is no
 * column of the job table.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPrjJobDeleteable } from '@app/core/entity/status-rules';
import { prjs } from '@server/areas/projects/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { createDocument, editDocument, setListedState } from '@server/documents/changes';
import { findPersonal, readPersonal, requireStaff } from '@server/documents/personal';
import { hasTime } from './hours';
import { JobRow, prjJobs } from './tables';

const {
  COMMON_UNACTIVE: NOT_STARTED,
  COMMON_CREATE: WORKING,
  COMMON_FINISH: DONE,
  COMMON_DELETE,
} = StatusParam;

export const jobActions: Area = requireRight([FuncParam.PRJ_JOB], {
  getPrjJobList: (call) => ({
    PrjJob: findPersonal(call, prjJobs).map((job) => withProject(call, job)),
  }),
  getPrjJobByAttr: (call) => withProject(call, readPersonal(call, prjJobs, call.id(prjJobs))),
  createPrjJob: (call) => withProject(call, createJob(call, NOT_STARTED)),
  updatePrjJob: (call) => updateJob(call),
  startPrjJob,
  closePrjJob: (call) => updateJob(call, DONE),
  deletePrjJobListByStat: setListedState(prjJobs, isPrjJobDeleteable, { stat: COMMON_DELETE }),
});

function startPrjJob(call: Call): string {
  // Without an id the form describes a new job, which is created as already working.
  if (call.id(prjJobs)) return updateJob(call, WORKING);
  createJob(call, WORKING);
  return 'Save successfully';
}

function createJob(call: Call, stat: number): JobRow {
  const job = { ...call.record(prjJobs), stat };
  checkJob(call, job);
  return createDocument(call, prjJobs, job);
}

/** Stores the form, and puts the job into the given state. */
function updateJob(call: Call, stat?: number): string {
  editDocument(call, prjJobs, call.id(prjJobs), (stored) => {
    // The two addresses are taken out of the form's fields so that the spread below can't
    // overwrite the stored ones. They follow rules of their own.
    const { startAddr, endAddr, ...posted } = call.record(prjJobs);
    // Later entries win: what the form brings replaces the stored value, and the rest stays.
    const job = {
      ...stored,
      ...posted,
      // Only the start gives the place of the start, and no place is replaced by none.
      startAddr: (stat === WORKING && startAddr) || stored.startAddr,
      endAddr: endAddr || stored.endAddr,
      stat: stat ?? stored.stat,
    };
    checkJob(call, job);
    call.store.update(prjJobs, stored.prjJobId, job);
  });
  return 'Save successfully';
}

function checkJob(call: Call, job: Partial<JobRow>): void {
  const { title, dueDate, startDate = '', endDate, stat } = job;
  requireStaff(call, prjJobs, job.staffId);
  if (!title?.trim()) refuse('Please enter the title');
  if (!hasTime(dueDate)) refuse('Please enter the due date and time');
  if (!hasTime(startDate)) refuse('Please enter the start date and time');
  // The end is optional until the job is closed, but one that is given must have a time as well.
  if ((endDate || stat === DONE) && !hasTime(endDate)) refuse('Please enter the end date and time');
  // Comparing text follows time here, since the values run from the year down to the second, as in
  // 2040-03-02 09:00:00.
  if (endDate && endDate < startDate) refuse('The end time must be after the start time');
}

/**
 * If no project is found, the name is empty rather than undefined.
 */
function withProject({ store }: Call, job: JobRow): JobRow {
  return { ...job, prjName: store.get(prjs, job.prjId)?.name ?? '' };
}
