/*
 * Merges three sources into one map of armies: the server's routes, the player's own march and
 * recalls. All of them pass through `_take`, which stores or removes an army and collects it for a
 * joint event. Arrived armies are dropped silently whenever the list is read or new routes come
 * in.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { NationalWarPlayerMoveInfo } from '@/network/protocol/ProtocolNewWorld';
import { FrameNews } from './FrameNews';
import { March, nameOfMarch } from './March';

/** All armies on the map of the new world, including the player's. */
export class Marches extends Model {
  /**
   * Keyed by `nameOfMarch`: country 2 going from city 3 to 7 is "3_7_2", and the way back is a
   * separate army.
   */
  private readonly _marches = new Map<string, March>();
  /** Armies that have changed since the last frame. */
  private readonly _changed = new Set<March>();
  private readonly _news = new FrameNews<EventEnum>();

  constructor() {
    super('Marches');
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, this._onRoutes);
    this.on(EventEnum.NEW_WORLD_MOVE_STATUS, this._onOwnMarch);
    this.on(EventEnum.NEW_WORLD_PATH_FINISH, this._onRecall);
  }

  /** The armies that are on their way. */
  get all(): March[] {
    this._forgetArrived();
    return [...this._marches.values()];
  }

  /** Army with which the player marches. */
  get own(): March | null {
    const { newWorld, countryId: country_id } = Account.get().role;
    const { moveStatus, isMarching } = newWorld;
    // The player's move status is completed with his country, which the key needs.
    const name = moveStatus && nameOfMarch({ ...moveStatus, country_id });
    return (isMarching && name && this._marches.get(name)) || null;
  }

  private _onRoutes({ move_info_ary }: Answers['S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE']): void {
    this._forgetArrived();
    // Armies that the message does not mention are kept.
    for (const info of move_info_ary) {
      this._take(info);
    }
  }

  /** Adds the player's march, which the server sends him before it informs everybody. */
  private _onOwnMarch(): void {
    const { newWorld, countryId: country_id } = Account.get().role;
    if (!newWorld.moveStatus || !newWorld.isMarching) {
      return;
    }
    const { from_city_id, to_city_id, move_end_time: end_time } = newWorld.moveStatus;
    const info = new NationalWarPlayerMoveInfo();
    Object.assign(info, { from_city_id, to_city_id, end_time, country_id, member_num: 1 });
    // A known army must not be replaced, or its real number of members would fall to the
    // provisional 1.
    if (!this._marches.has(nameOfMarch(info))) {
      this._take(info);
    }
  }

  private _onRecall({ path_name }: { path_name: string }): void {
    const march = this._marches.get(path_name);
    if (march) {
      // Works on a copy, since `hasNews` compares with the stored record and would see no
      // difference after a change in place. Going from 1 member to 0 ends the army.
      this._take({ ...march.info, member_num: march.info.member_num - 1 });
    }
  }

  private _take(info: NationalWarPlayerMoveInfo): void {
    const name = nameOfMarch(info);
    const known = this._marches.get(name);
    // An unknown army yields undefined here and goes on; only a known one without news stops.
    if (known?.hasNews(info) === false) {
      return;
    }
    const march = known ?? new March(info);
    march.info = info;
    if (march.isOver) {
      this._marches.delete(name);
    } else {
      this._marches.set(name, march);
    }
    // Finished armies are included too, so that listeners learn of their end.
    this._changed.add(march);
    this._news.tell(EventEnum.NEW_WORLD_MARCHES, () => {
      // Copied and cleared before the event, so that changes made by listeners are kept for the
      // next one.
      const changed = [...this._changed];
      this._changed.clear();
      EventCenter.instance.emit(EventEnum.NEW_WORLD_MARCHES, changed);
    });
  }

  private _forgetArrived(): void {
    for (const [name, march] of this._marches) {
      if (march.isOver) {
        this._marches.delete(name);
      }
    }
  }
}
