/** The game's calendar, and which questions the player still wants to be asked; both outlive an account. */
export class GameData {
  private static _instance: GameData | null = null;

  static get instance(): GameData {
    GameData._instance ??= new GameData();
    return GameData._instance;
  }

  year = 0;
  /** A `SeasonEnum`. */
  season = 0;

  private readonly _notices = new Map<number, boolean>();

  setShowNotice(key: number, isShow = false): void {
    this._notices.set(key, isShow);
  }

  getShowNoctice(key: number): boolean {
    return this._notices.get(key) ?? true;
  }
}
