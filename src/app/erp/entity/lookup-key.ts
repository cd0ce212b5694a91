/** The keys under which the device caches short lists, each followed by the company's id. */
export const LookupKey = {
  S_K_COA_PAYMENT_LIST: 's_k_coa_payment_list',
  S_K_TRANS_PAYMODE_LIST: 's_k_trans_paymode_list',
  S_K_TRANS_PAYMODE_LIST_POS: 's_k_trans_paymode_list_pos',
  S_K_TRANS_BANK_LIST: 's_k_trans_bank_list',
  S_K_TRANS_PRODNOTE_LIST: 's_k_trans_prodnote_list',
  S_K_TRANS_LOCATION_LIST: 's_k_trans_location_list',
  S_K_TRANS_CLASS_LIST: 's_k_trans_class_list',
  S_K_TRANS_TERMS_LIST: 's_k_trans_terms_list',
  S_K_TRANS_CURR_LIST: 's_k_trans_curr_list',
  S_K_MNY_EXPENSE_PAYITM_LIST: 's_k_mny_expense_payitm_list',
  S_K_MNY_INCOME_PAYITM_LIST: 's_k_mny_income_payitm_list',
  S_K_HR_ROLE_LIST: 's_k_hr_role_list',
  S_K_HR_DEPARTMENT_LIST: 's_k_hr_department_list',
  S_K_HR_LEAVATYPE_LIST: 's_k_hr_leavetype_list',
  S_K_HR_CLAIMTYPE_LIST: 's_k_hr_claimtype_list',
  S_K_HR_WORKSCHEDULE_LIST: 's_k_hr_workschedule_list',
  S_K_DATA_BRAND_LIST: 's_k_data_brand_list',
  S_K_DATA_PROJECT_LIST: 's_k_data_project_list',
  S_K_DATA_RELENT_LIST: 's_k_data_relent_list',
  S_K_DATA_RELENT_WITH_OWNER_LIST: 's_k_data_relent_with_owner_list',
} as const;

export type LookupName = keyof typeof LookupKey;

/** The key of a company's own list, since another company can be open in another tab. */
export function lookupKey(name: LookupName, owner: number): string {
  return `${LookupKey[name]}_${owner}`;
}
