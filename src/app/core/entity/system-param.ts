/** An account that the sign-in screens offer for a first look. */
export interface DemoAccount {
  name: string;
  userName: string;
  password: string;
}

/**
 * The system's named values. Those above the first gap are the build's settings: `settings.json`
 * replaces them when the app starts. Those under "while the app runs" change with the session.
 */
export const SystemParam = {
  APP_VERSION: '2.6.17',
  APP_LOC: 'CN',
  APP_TYPE: 250,
  APP_ACTION_CN: '',
  APP_ACTION_SG: '',
  APP_WEBSOCKET_ON: true,
  APP_WEBSOCKET_NOTIFICATION_ACTION: '',
  APP_PROD_OWNER: 1316,
  APP_DEF_LOC: 'CN',
  APP_ID: '',
  APP_SECRET: '',
  APP_DEF_RESULT_TYPE: 'json',
  APP_DEF_DATT_FM_D: 'DD-MM-YYYY',
  APP_LOCAL_DATABASE: '',
  /** By country. */
  APP_DEMO_ACCOUNTS: {} as Record<string, DemoAccount[] | undefined>,
  APP_MAP_ADDRESS: '',
  APP_MAP_KEY: '',

  // While the app runs
  APP_ACTION: '',
  APP_TOKEN: '',
  APP_DEF_LANG: 'zh_CN',
  APP_LOCAL_DATA: false,
  APP_BACKGROUND_MODE: true,
  LASE_REQUEST_TIME: 0,

  // What the server and the screens say to each other
  RESULT_OK: 0,
  RESULT_NOK: 1,
  RS_YES: 1,
  RS_NO: 2,
  ACTION_T_READ_LOCAL: 1,
  ACTION_T_READ_SERVE: 2,
  USER_R_P_BASE_USER: 20,

  // Limits, in milliseconds and rows
  REQUEST_TIMEOUT: 60_000,
  SESSION_TIMEOUT: 1_500_000,
  VIEW_LIST_SIZE: 10,

  // Keys of the device's key-value store
  S_K_VERSION: 's_k_version',
  S_K_COUNTRY: 's_k_country',
  S_K_USERNAME: 's_k_userName',
  S_K_PASSWORD: 's_k_password',
  S_K_SYS_PROD_LIST_UPDATE: 's_k_spl_update',
  S_K_SYS_PROD_LIST: 's_k_sys_prod_list',
  S_K_WS_T_PROD_ID: 's_k_ws_t_prod_id_',
  S_K_COA_PAYMENT_LIST: 's_k_coa_payment_list',
  S_K_TRANS_PAYMODE_LIST: 's_k_trans_paymode_list',
  S_K_TRANS_PAYMODE_LIST_POS: 's_k_trans_paymode_list_pos',
  S_K_TRANS_BANK_LIST: 's_k_trans_bank_list',
  S_K_TRANS_TABLE_LIST: 's_k_trans_table_list',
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
  S_K_DATA_PROJECT_LIST: 's_k_data_project_list',
  S_K_DATA_RELENT_LIST: 's_k_data_relent_list',
  S_K_DATA_BRAND_LIST: 's_k_data_brand_list',
};
