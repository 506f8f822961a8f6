import { CDTimeEnum } from '@/core/enum/GameEnum';
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_NewWorldStatus } from '@/network/protocol/ProtocolNewWorld';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { endOf } from '../time';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { detailOf, nameOf } from './legionNews';
import { realmOf, warlordOf } from './Realm';
import type { Warlord } from './Warlord';

type Send = PracticeLink['send'];

const WELCOME =
  '主公入营，铺位已扫，碗筷一副。\n本营规矩不多：点卯要到，集结要快，吃饭别抢主帅那碗。';
/** Seconds until a player who has left a legion can join another one. */
const JOIN_COOLDOWN = 3600;

/**
 * Helpers that all legion features of a player share: his rights, joining and leaving, and messages
 * to members.
 */
export class LegionTent {
  constructor(
    private readonly _player: Player,
    private readonly _service: Service,
  ) {}

  get realm() {
    return realmOf(this._player, this._service);
  }

  /** The player's warlord, if he is in the new world. */
  get self(): Warlord | undefined {
    return warlordOf(this._player, this._service);
  }

  get legion(): Legion | null {
    return this.self?.legion ?? null;
  }

  /** Legion of the player if his post allows the request; otherwise it sends him his standing. */
  legionOf(...posts: readonly Post[]): Legion | null {
    const { self } = this;
    if (!self) return null;
    if ([Post.COMMANDER, ...posts].includes(self.post)) return self.legion;
    this.tellStanding(self);
    return null;
  }

  /** Whether membership is frozen, before and during a war. */
  get isClosed(): boolean {
    return [State.COUNTRY_WAR_READY, State.COUNTRY_WAR_FIGHT].includes(this.realm.state);
  }

  tellMembers({ members }: Legion, speak: (send: Send) => void): void {
    for (const { send } of members) if (send) speak(send);
  }

  /** Sends a warlord his post and his legion. */
  tellStanding(warlord: Warlord): void {
    const { legion, country, post, send } = warlord;
    send?.(Protocol.S_2_C_NEWWORLD_STATUS, {
      ...new Protocol_S2C_NewWorldStatus(),
      legion_id: legion?.id ?? country,
      position: post,
      war_status: this.realm.state,
    });
    send?.(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, detailOf(warlord));
  }

  /** Sends the legion's details to all its players. */
  tellDetails({ members }: Legion): void {
    for (const member of members) {
      member.send?.(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, detailOf(member));
    }
  }

  // Joining and leaving

  admit(warlord: Warlord, legion: Legion): void {
    this.forget(warlord);
    legion.enroll(warlord);
    const news = { legion_id: legion.id, member_id: warlord.id, ...nameOf(warlord) };
    this.tellMembers(legion, (send) => send(Protocol.S_2_C_NEWWORLD_JOIN_LEGION_INFORM, news));
    this.realm.rehouse(warlord);
    if (legion.leader && !legion.leader.send) this._write(legion.leader, warlord, legion);
  }

  /** Sends a new member the commander's letter. */
  private _write({ name }: Warlord, { player }: Warlord, legion: Legion): void {
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_PLAYER,
      sender: name,
      title: `${legion.name}欢迎主公`,
      content: `${WELCOME}\n\n${name} 手书`,
    });
  }

  /** Removes all open applications of a warlord who has joined a legion. */
  forget(warlord: Warlord): void {
    for (const legion of this.realm.legions) booksOf(legion).forget(warlord);
  }

  dismiss(warlord: Warlord, isKicked: boolean): void {
    const { legion } = warlord;
    if (!legion) return;
    const is_kick = isKicked ? 1 : 0;
    const news = { legion_id: legion.id, member_id: warlord.id, is_kick, ...nameOf(warlord) };
    this.tellMembers(legion, (send) => send(Protocol.S_2_C_NEWWORLD_QUIT_LEGION_INFORM, news));
    const books = booksOf(legion);
    if (books.heir?.warlord === warlord) books.heir = null;
    legion.dismiss(warlord);
    this.rest(warlord);
    warlord.send?.(Protocol.S_2_C_NEWWORLD_QUIT_LEGION, { result: 0, is_kick });
    this.realm.rehouse(warlord);
  }

  rest({ player }: Warlord): void {
    player.countdowns.set(CDTimeEnum.JOIN_CORPS, endOf(JOIN_COOLDOWN));
  }

  /** Completes a change of command whose time has come. Every request for the legion calls it. */
  settleCommand(legion: Legion): void {
    const books = booksOf(legion);
    const { heir } = books;
    if (!heir || heir.at > Date.now()) return;
    books.heir = null;
    if (legion.leader) legion.leader.post = Post.NORMAL;
    heir.warlord.post = Post.COMMANDER;
    const news = { legion_id: legion.id, member_id: heir.warlord.id, ...nameOf(heir.warlord) };
    this.tellMembers(legion, (send) => send(Protocol.S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM, news));
  }
}
