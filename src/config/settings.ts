/**
 * Settings that the client shares with its servers, in the one file that a deployment replaces.
 * These are the values of the practice server. All imports use '@/config/settings', so a build can
 * also point that name at a file of its own. Keys and salts must never be logged.
 */

/** First id of the messages, which are numbered in the order of their names. */
export const firstMessage = { request: 1001, answer: 5001 };

/** Message ids that replace the default ones, by name. */
export const messageIds: Readonly<Record<string, number>> = {};

/**
 * Widths of texts in bytes, three for a Chinese character, fixed counts of records, and how many legions the server
 * lists, page by page.
 */
export const limits = {
  ASSISTANT_SETTING_LEN: 2048,
  CROP_AUTO_JION_SETTING_LEN: 32,
  LAST_LISTED_LEGION: 200,
  LEGION_PAGE_SIZE: 10,
  MAX_ACCOUNT_NAME_LEN: 36,
  MAX_CROPS_BOARD_MSG_LEN: 300,
  MAX_CROPS_DECLARE_MSG_LEN: 300,
  MAX_CROPS_NAME_LEN: 36,
  MAX_FESTIVAL_NAME_LEN: 64,
  MAX_FESTIVAL_PIC_NAME_LEN: 64,
  MAX_FLAG_NAME_LEN: 12,
  MAX_FOR_OFFICER_COUNT: 5,
  MAX_GENERAL_ATTRS: 3,
  MAX_GENERAL_NUM: 5,
  MAX_GIFT_TICKET_LEN: 64,
  MAX_LEAVE_MSG_LEN: 84,
  MAX_LEGION_COMMANDER_NAME_LEN: 36,
  MAX_LEGION_DECLARE_LEN: 300,
  MAX_LEGION_LEAVE_MSG_LEN: 84,
  MAX_LEGION_MSG_LEN: 300,
  MAX_LEGION_NAME_LEN: 36,
  MAX_LOGIN_NAME_LEN: 64,
  MAX_MSG_CONTENT_LEN: 904,
  MAX_PEER_ID_LEN: 32,
  MAX_PEER_NAME_LEN: 36,
  MAX_REPORT_ADDRESS_LEN: 64,
  MAX_SOURCE_LEN: 32,
  MAX_TRAIN_PROJECT: 4,
  MAX_UNIQUE_ID_LEN: 64,
  MD5_LEN: 32,
  NETWORK_HALF_PACKET_BYTES: 8192,
  NETWORK_MAX_PACKET_BYTES: 16384,
};

/** Codes with which a server closes a link for a reason that the player is told. */
export const closeCodes = {
  /** The role has been entered from elsewhere. */
  takenOver: 4001,
};

export const keys = {
  /** Enciphers the game socket: 32 ASCII characters. */
  session: 'practice session key, 32 letters',
  /** Pass phrase of the encrypted local storage: what was stored under another one is lost. */
  storage: 'practice storage 19',
  /** Closes the text whose digest is the login ticket. */
  ticketSalt: 'practice ticket salt 23',
  /** Opens the start parameter of a web portal: 32 hexadecimal digits. */
  portal: '70726163746963652d706f7274616c00',

  // Keys for the signatures of web requests, by kind of request.
  app: '70726163746963652d6170702d6b6579',
  mobilePay: 'practiceMobilePayKeyOf40LettersAndDigits',
  openLogin: 'practiceOpenLoginKey',
  deviceReport: 'practiceDeviceReportKey',
  paySigning: '70726163746963652D7061792D6B6579',

  /** Ends the passwords of accounts that sign in through the SDK of a phone. */
  thirdUser: 'prac',
};

/** The practice server answers all web requests, under the address that the page comes from. */
const here = globalThis.location?.origin ?? 'http://localhost';

/** Roots of the web services, without a "/" at the end. Those with two stand for an edition each. */
export const webRoots = {
  site: here,
  maker: here,
  publisher: here,
  regional: here,
  appStore: here,
  management: here,
  reports: { cn: here, tw: here },
  resources: { cn: here, tw: here },
};

/** Host of the gateway that secure game sockets go through. */
export const gatewayHost = globalThis.location?.hostname ?? 'localhost';

/** The account of page visitors in editions that know no other login: 32 capital hexadecimal digits. */
export const browserLogin = '50524143544943452D42524F57534552';
