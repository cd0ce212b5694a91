/** An account that the sign-in screens offer for a first look. */
interface DemoAccount {
  name: string;
  userName: string;
  password: string;
}

/**
 * The system's constants. The first group holds the build's settings, which `settings.json`
 * replaces when the app starts. The second group changes with the session.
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

  // Codes of the protocol
  RESULT_OK: 0,
  RESULT_NOK: 1,
  RS_YES: 1,
  RS_NO: 2,
  ACTION_T_READ_LOCAL: 1,
  ACTION_T_READ_SERVE: 2,
  USER_R_P_BASE_USER: 20,

  // Limits, in milliseconds and rows
  REQUEST_TIMEOUT: 60_000,
  /** How often an open session is renewed. */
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
};
