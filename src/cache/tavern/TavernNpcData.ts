import { Account } from '@/cache/account/Account';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { ACTIVITY_TYPE, BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { TavernImmortalNpcInfo } from '@/network/protocol/ProtocolTavern';
import { parseColor, WHITE } from '@/static_data/color';
import type { NpcDialogRow } from '@/static_data/NpcDialogJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { TavernEffectData } from './TavernEffectData';
import { TavernRewardData } from './TavernRewardData';

const { PERMANENT, ACTIVITY, GENERAL, BACK } = TAVERN_NPC_TYPE;

/** Guest of the tavern with the contents of a talk. */
export class TavernNpcData {
  npcId = 0;
  /** Id of a general; 0 for other guests. */
  gid = 0;
  icon = '';
  name = '';
  talkDesc = '';
  tooltip = '';
  nameColor = WHITE;

  // Special generals
  /** Lowest level of the player for his visit. */
  levelLimit = 0;
  recruitNum = 0;
  isRecruit = false;

  private _npcType = 0;

  /** Key of the guest's row, as the server sometimes names a guest under two types. */
  get key(): string {
    return `${this.npcId}:${this.npcType}`;
  }

  get npcType(): TAVERN_NPC_TYPE {
    return this._npcType;
  }

  set npcType(type: TAVERN_NPC_TYPE) {
    this._npcType = type;
    this.nameColor = parseColor(StaticData.instance.types.getTavernNpcColorStr(type));
  }

  get isSpecial(): boolean {
    return this.npcType === PERMANENT || this.npcType === ACTIVITY;
  }

  /** Whether the running festival has invited him. */
  get isActivityGodOpen(): boolean {
    const invited = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.TAVERN_GENERAL);
    return this.npcType === ACTIVITY && Object.values(invited ?? {}).includes(this.npcId);
  }

  /** Whether the player can win this special general now. */
  get isWithinReach(): boolean {
    const { role } = Account.get();
    return (
      this.isSpecial &&
      role.level >= this.levelLimit &&
      (this.npcType === PERMANENT || isRunning(ACTIVITY_TYPE.TAVERN_GENERAL))
    );
  }

  /** Creates a guest; the default type is that of his row. */
  newNpcData(id: number, type?: TAVERN_NPC_TYPE): void {
    this.npcId = id;
    if (type === GENERAL) {
      this._readGeneral(id);
      return;
    }
    const row = StaticData.instance.npcDialog.getItemById(id);
    if (!row) {
      return;
    }
    this.npcType = type || row.npcType;
    this.icon = picturePath(row.icon);
    this.talkDesc = row.Content[0].content;
    this.name = row.name;
    this.tooltip = row.tooltip;
    this.levelLimit = Number(row.levelLimit ?? 0);
  }

  parseSpeGeneral({ npcId, recruitCount, isRecruited }: TavernImmortalNpcInfo): void {
    this.recruitNum = recruitCount;
    this.isRecruit = isRecruited !== 0;
    this.newNpcData(npcId);
  }

  private _readGeneral(id: number): void {
    const { general, generalTalkJson } = StaticData.instance;
    const row = general.getItemById(id);
    this.gid = id;
    this.npcType = GENERAL;
    this.icon = picturePath(row?.icon);
    this.name = row?.name ?? '';
    this.talkDesc = generalTalkJson.getRandomTalkStr(this.name);
  }

  // What a talk with him brings, which follows the festivals and events of the moment

  get rewardList(): TavernRewardData[] {
    if (this.npcType === BACK) {
      return this._festivalGifts.flatMap(readReward);
    }
    const { activity } = Account.get().role;
    const meritFactor = activity.isBuiltInExit(BUILTIN_TASK_TYPE.DOUBLE_GET) ? 2 : 1;
    return (this._row?.Reward ?? []).map(({ costType, value, multiplyLv }) => {
      const amount = costType === Kind.MILITARY ? value * meritFactor : value;
      return new TavernRewardData(costType, amount, 1, Number(multiplyLv) === 1);
    });
  }

  get effectList(): TavernEffectData[] {
    if (this.npcType === BACK) {
      return this._festivalGifts.flatMap(readEffect);
    }
    return (this._row?.Effect?.[0].Attr ?? []).map((effect) => new TavernEffectData(effect));
  }

  private get _row(): NpcDialogRow | null {
    return this.npcType === GENERAL ? null : StaticData.instance.npcDialog.getItemById(this.npcId);
  }

  /** Gifts of a festival's guest, which are listed with the festival. */
  private get _festivalGifts(): [kind: Kind, gift: FestivalGift][] {
    const festival = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.TAVERN);
    const gifts: Record<string, FestivalGift> = Object(festival?.[this.npcId]).reward ?? {};
    return Object.entries(gifts).map(([kind, gift]) => [Number(kind), gift]);
  }
}

/**
 * Item; effect with its points; or amount with the mark whether it grows with the player's level.
 * Pairs stand in a list of their own, or directly.
 */
type FestivalGift = ({ id: number } | number | number[])[];

function readReward([kind, gift]: [kind: Kind, gift: FestivalGift]): TavernRewardData[] {
  const [thing, more] = gift.flat();
  if (typeof thing === 'object') {
    return [new TavernRewardData(kind, thing.id)];
  }
  return kind === Kind.GENERAL ? [] : [new TavernRewardData(kind, thing, 1, more === 1)];
}

function readEffect([kind, gift]: [kind: Kind, gift: FestivalGift]): TavernEffectData[] {
  const [effectType, points] = gift.flat();
  return kind === Kind.GENERAL && typeof effectType === 'number'
    ? [new TavernEffectData({ effectType, effectValue: Number(points) })]
    : [];
}

/** Whether an activity is running; the value is missing before and after it. */
function isRunning(activity: ACTIVITY_TYPE): boolean {
  const day = Account.get().role.activity.getActivityDayInfo(activity);
  return day !== undefined && day.value >= 0;
}
