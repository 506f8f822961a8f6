import { VexaPath } from '@/config/VexaPath';
import {
  CONFIDANT_ICON_TYPE,
  CONFIDANT_NPC_TYPE,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_TALK_EVENT,
  CONFIDANT_TALK_TYPE,
} from '@/core/enum/ConfidantEnum';
import { clock } from '@/engine';
import { parseColor, WHITE } from './color';
import type { SpecialEventRow } from './SpeicalEvtJson';
import type { WomanRow } from './WomenJson';

/**
 * Lady with her relationship to the player; or a person whom he meets; or, created without a row
 * and filled by hand, a speaker of a bubble.
 */
export class ConfidantData {
  // Identity
  id = 0;
  name = '';
  nameColor = WHITE;
  /** The picture of her head; the large one has the same name in the folder "Beauty". */
  filePath = '';
  type: CONFIDANT_NPC_TYPE = CONFIDANT_NPC_TYPE.BEAUTY;
  /** Rank among the ladies. */
  iconType: CONFIDANT_ICON_TYPE = CONFIDANT_ICON_TYPE.TYPE_0;
  /** Attribute that she strengthens: an `EFFECT_TYPE` from 1 to 6. */
  attrType = 0;
  /** Bonuses by friendship level from 0, joined by "|". */
  effectValue = '';
  /** Bonuses by level of happiness, joined by "|". */
  effectValue2 = '';
  /** Bonus of each friendship level for the general behind her, in per cent. */
  effectAddRate = 0;
  temperaType = 0;
  /** The gift that she likes best, 0 for none. */
  famousType = 0;
  /** Index among the ladies of the bronze pavilion. */
  order = 0;

  // Gift of a person
  /** A `REWARD_GOODS_TYPE`. */
  costType = 0;
  costValue = 0;
  /** 1: the amount is meant for each level of the player. */
  multipyLv = 0;

  // Relationship
  dearLv = 0;
  /** Towards the next dear level; -1 at the highest. */
  dearExp = 0;
  happyLv = 0;
  relateType: CONFIDANT_RELATE_TYPE = CONFIDANT_RELATE_TYPE.NPC;

  // Results of the last talk or gift, which the screen resets
  expAdd = 0;
  /** The dear levels reached, the lowest first. */
  upData: number[] = [];
  isEff = false;
  curTalkType: CONFIDANT_TALK_TYPE = CONFIDANT_TALK_TYPE.TALK;
  isUpHappylv = false;

  // Present words
  talkDesc = '';
  talkEvent: CONFIDANT_TALK_EVENT = CONFIDANT_TALK_EVENT.NONE;
  /** The story of the children's school that the words begin. */
  event: SpecialEventRow | null = null;

  private _eventId = 0;
  /** End of her lock by the engine's clock; below 0 for a lock without end. */
  private _lockedUntil = 0;

  constructor(private readonly _row: WomanRow | null = null) {
    if (!_row) {
      return;
    }
    this.id = _row.ident;
    this.name = _row.name;
    this.nameColor = parseColor(_row.nameColor);
    this.filePath = VexaPath.IMAGES_UI + _row.filePath;
    this.type = _row.type;
    this.iconType = _row.iconType;
    this.attrType = _row.attrType ?? 0;
    this.effectValue = _row.effectValue ?? '';
    this.effectValue2 = _row.effectValue2 ?? '';
    this.effectAddRate = _row.effectAddRate ?? 0;
    this.temperaType = _row.temperaType ?? 0;
    this.famousType = _row.famousType ?? 0;
    this.order = _row.order ?? 0;
    this.costType = _row.costType ?? 0;
    this.costValue = _row.costValue ?? 0;
    this.multipyLv = _row.multipyLv ?? 0;
    this.talkDesc = _row.talkDesc ?? '';
  }

  /** Id of the meeting that the server has selected for a person; gift and words follow from it. */
  get eventId(): number {
    return this._eventId;
  }

  set eventId(ident: number) {
    this._eventId = ident;
    const meeting = this._row?.Event?.find((one) => one.ident === ident);
    if (meeting) {
      this.costType = meeting.costType;
      this.costValue = meeting.costValue;
      this.multipyLv = meeting.multipyLv;
      this.talkDesc = meeting.content;
    }
  }

  /** Seconds until she is unlocked; 0 if unlocked, below 0 for a lock without end. */
  get expireTime(): number {
    return this._lockedUntil < 0
      ? this._lockedUntil
      : Math.max(0, Math.ceil((this._lockedUntil - clock.now) / 1000));
  }

  set expireTime(seconds: number) {
    this._lockedUntil = seconds > 0 ? clock.now + seconds * 1000 : seconds;
  }
}
