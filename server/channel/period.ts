import { refuse } from './refusal';

/** Refuses a period whose first or last day is missing, or that ends before it starts. */
export function checkPeriod(first?: string, last?: string): void {
  if (!first || !last) refuse('Please select the start date and the end date');
  if (last < first) refuse('The end date is before the start date');
}
