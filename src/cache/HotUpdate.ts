/** Fetches new versions of the client on phones. */
export class HotUpdate {
  static hasInit = false;
  private static _instance: HotUpdate | null = null;

  static get instance(): HotUpdate {
    HotUpdate._instance ??= new HotUpdate();
    return HotUpdate._instance;
  }

  hasNewVersion = false;
}
