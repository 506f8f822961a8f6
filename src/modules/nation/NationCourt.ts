import { Account } from '@/cache/account/Account';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, Picture, RichText, ref, stopTweens, tween } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CourtSeat } from './CourtSeat';
import { SEATS } from './seats';

const SCENE = 'ui/scenes/nation/';
/** Seconds for which a speech bubble stays. */
const SPEECH_TIME = 5;
/**
 * Offset of the bubble's tip from a head of full size, and from the king's, which has no room
 * above.
 */
const OVER_HEAD = { x: 24, y: 252 } as const;
const BESIDE_KING = { x: 74, y: 178 } as const;
/** Distance of the tip from the bubble's side, and the margin round its text. */
const TIP = 32;
const MARGIN = 34;
/** Lower edge of the window's head, which would cover it. */
const TOP = 300;

/** Court with its officials: their seats, and their speech bubbles. */
export class NationCourt extends UIItem {
  private _people = SEATS.map((_, index) => ref(Picture, `people/${index + 1}`));
  private _seats = SEATS.map((_, index) => ref(CourtSeat, `plates/${index + 1}`));
  private _flags = ref(Node, 'flags');
  private _bubble = ref(Node, 'bubble');
  private _frame = ref(Node, 'bubble/frame');
  private _words = ref(RichText, 'bubble/words');

  /** Name of the player whose card has been requested. */
  private _wanted = '';

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._onCard);
    this.on(EventEnum.ON_CHAT_MESSAGE, this._onChatMessage);
    const { name } = countryOf(Account.get().role.countryId);
    for (const flag of this._flags.children) {
      const picture = flag.getComponent(Picture);
      if (picture && flag.name === 'own') {
        picture.path = `${SCENE}flag/${name}`;
      }
    }
    this.refresh();
  }

  refresh(): void {
    const { nationPosType } = Account.get().role.nation;
    for (const [index, seat] of this._seats.entries()) {
      const office = index + 1;
      const holder = this._holderOf(office);
      seat.show(office, holder, office === nationPosType);
      this._people[index].path = SCENE + (holder ? `official/${office}` : 'vacant');
    }
  }

  /** Seat of an office; low offices have none. */
  seatOf(office: number): Node | undefined {
    return this._people[office - 1]?.node;
  }

  onOfficial(_event: unknown, office: string): void {
    const player_name = this._holderOf(Number(office));
    if (player_name) {
      this._wanted = player_name;
      Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name });
    }
  }

  private _onCard(card: Answers['S_2_C_FOLLOWER_INFO']): void {
    if (card.player_name === this._wanted) {
      this._wanted = '';
      UIManager.instance.open(ViewModule.PREVIEW_ROLE_VIEW, card);
    }
  }

  private _holderOf(office: number): string {
    return Account.get().role.nation.officeInfoMap.get(office)?.playerName ?? '';
  }

  private _onChatMessage(line: ChatLine | undefined): void {
    if (line?.msg_type !== ChatMsgType.CHAT_COUNTRY || !line.playerName) {
      return;
    }
    const index = SEATS.findIndex((_, place) => this._holderOf(place + 1) === line.playerName);
    if (index >= 0) {
      this._say(index, line.show_content);
    }
  }

  /** Shows a speech bubble that grows towards the middle of the hall. */
  private _say(index: number, words: string): void {
    const bubble = this._bubble;
    const { x, y } = this._people[index].node;
    const scale = SEATS[index][2];
    const tip = index === 0 ? BESIDE_KING : { x: OVER_HEAD.x * scale, y: OVER_HEAD.y * scale };
    const side = x > 0 ? -1 : 1;
    this._words.text = words;
    const { width, height } = this._words.node;
    const toMiddle = tip.x + (width + MARGIN) / 2 - TIP;
    const half = (height + MARGIN) / 2;
    bubble.setPosition(x + side * toMiddle, Math.min(y + tip.y + half, TOP - half));
    this._frame.scaleX = side;
    bubble.active = true;
    bubble.opacity = 255;
    stopTweens(bubble);
    tween(bubble)
      .delay(SPEECH_TIME)
      .to(0.3, { opacity: 0 })
      .call(() => {
        bubble.active = false;
      })
      .start();
  }
}
