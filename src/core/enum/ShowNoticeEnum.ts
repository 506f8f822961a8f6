/** Confirmations that the player can switch off, filed beside the countdown kinds. */
export enum ShowNoticeEnum {
  BUY_ORDER = 10000,
  NOTICE_FORMATION_GENERAL = 10001,
  NOTICE_NPC_RESET = 10002,
  NOTICE_FORCE_ATTACK = 10003,
}
