import { ChatMsgType } from '@/core/enum/ChatEnum';
import type { NATION_ISSUE_TYPE } from '@/core/enum/NationEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SPEAKING_LEVELS } from '@/rules/chat';
import { AffairsJson } from '@/static_data/AffairsJson';
import { NationPosJson } from '@/static_data/NationPosJson';
import type { PracticeLink } from '../../link/PracticeLink';
import { tellAll } from '../chat/chatLines';
import { type Sayings, sayingOf } from '../chat/chatTexts';
import { later, pause } from '../chat/chatVoices';
import { dateAfter, seasonsPassed } from '../date';
import { draw } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { type Court, courtOf } from './Court';
import { COURTIERS } from './courtiers';
import { APPOINTED, LARGESS, REMARKS } from './courtTexts';

const { CHAT_COUNTRY } = ChatMsgType;
const LEAST_LEVEL = SPEAKING_LEVELS[CHAT_COUNTRY] ?? 0;
/** Silver that a simulated official gives at once, for each of his levels. */
const SILVER_PER_LEVEL = 200;
const offices = table(NationPosJson);
const affairs = table(AffairsJson);

/** Helpers that all nation features of a player share: his court, and messages to his nation. */
export class Chancery {
  constructor(
    private readonly _player: Player,
    private readonly _service: Service,
  ) {}

  get court(): Court {
    return courtOf(this._service.lords(), this._player.info.country_id);
  }

  isIdle(player: Player): boolean {
    return this._service.lords().includes(player);
  }

  /** Sends something to all players of the nation. */
  tellNation(speak: (send: PracticeLink['send']) => void): void {
    speak(this._service.send);
    for (const { player, send } of this._service.everyone()) {
      if (player !== this._player && player.info.country_id === this._player.info.country_id) {
        speak(send);
      }
    }
  }

  /** Lets a simulated countryman comment on a player in the chat. */
  comment(sayings: Sayings, you: Player): void {
    const countrymen = this._service
      .lords()
      .filter(({ info, level }) => info.country_id === you.info.country_id && level >= LEAST_LEVEL);
    const [speaker] = draw(countrymen, 1);
    if (!speaker) return;
    const post = offices.getItemById(you.office)?.name ?? '';
    const affair = affairs.getItemById(this.court.doubled)?.name ?? '';
    this.speak(speaker, sayingOf(sayings, speaker, { you: you.name, post, affair }), pause());
  }

  speak(speaker: Player, text: string, after: number): void {
    later(after, () => tellAll({ channel: CHAT_COUNTRY, speaker, text }, this._service));
  }

  /** Line of a simulated official at court; undefined for a player. */
  remarkOf(official: Player): string | undefined {
    const place = this._service.lords().indexOf(official);
    const courtier = COURTIERS[official.info.country_id]?.find((one) => one.place === place);
    return draw(courtier?.lines ?? REMARKS[official.office] ?? [], 1)[0];
  }

  /** Announces an official's order in the nation's chat. */
  announce(official: Player, issueType: NATION_ISSUE_TYPE, sayings: Sayings): void {
    const order = { name: official.name, issueType, affairId: this.court.doubled };
    this.tellNation((send) => send(Protocol.S_2_C_ISSUE_ORDER_INFO, order));
    this.comment(sayings, official);
  }

  /** Lets simulated officials give to the affair of the day. */
  giveToAffair(count = Number.POSITIVE_INFINITY): void {
    const idle = this.court.officials.filter((official) => this.isIdle(official));
    for (const official of draw(idle, count)) {
      this.court.give(official, this.court.doubled, SILVER_PER_LEVEL * official.level);
    }
  }

  /** Gives a largess to the whole nation. */
  giveLargess(): void {
    this.court.giveLargess();
    this.tellNation((send) => send(Protocol.S_2_C_KING_LARGESS, dateAfter(seasonsPassed())));
    this.comment(LARGESS, this._player);
  }

  /** Gives today's largess if the treasury allows it. */
  giveDueLargess(): void {
    if (this.court.canAfford && !this.court.isLargessGiven) this.giveLargess();
  }

  /** Lets a countryman congratulate a player who has a higher office than before. */
  congratulate(player: Player, former: number): void {
    if (player.office && (player.office < former || !former)) this.comment(APPOINTED, player);
  }
}
