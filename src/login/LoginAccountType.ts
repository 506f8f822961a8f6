/** The panel with which the account login screen opens. */
export enum LoginAccountType {
  SMS = 1,
  PWD = 2,
  ONEKEYREGISTER = 3,
}
