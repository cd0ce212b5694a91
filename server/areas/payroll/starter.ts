/*
 * Gives a new company its single row of fund rates and ceiling.
 */
import { NewCompany } from '@server/areas/company/create-company';
import { fundSettings } from './tables';

export function starter({ store }: NewCompany): void {
  store.insert(fundSettings, { employeeRate: 20, employerRate: 17, ceiling: 8000 });
}
