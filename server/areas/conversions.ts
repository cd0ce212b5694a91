/**
 * What each version of the server does to the rows that former ones have stored, as SQL. A start runs
 * the steps that its data file has not seen. ARCHITECTURE.md says which changes need one.
 */
export const conversions: string[] = [];
