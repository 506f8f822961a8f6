import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, ref, refs, Sprite, stopTweens, tween } from '@/engine';
import { ATTACKS } from '@/rules/raid';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Sentry } from './Sentry';
import { TipBubble } from './TipBubble';

/** Tappable size of a camp. */
const CAMP = { width: 120, height: 120 } as const;
const STRONGHOLD = { width: 380, height: 300 } as const;

/** Seconds in which our flag rises over a beaten camp, and the seal is stamped on its name. */
const RISE = 0.35;
const STAMP = 0.18;

const [LEFT, NONE_LEFT] = [0xffe9a8, 0xff6a4d];

/** Target on the raid's map: a camp with guards, which belongs to the team after a victory. */
export class ArmyItem extends UIItem {
  /** Pictures of the enemy's camps, used in turn, and of the player's. */
  _camps: readonly string[] = [];
  _takenCamp = '';
  /** The enemy's flag and ours, and what stands on ours. */
  _flags: readonly string[] = [];
  _ourLetter = '';
  _sentries = refs(Sentry);

  private _camp = ref(Sprite, 'camp');
  private _guards = ref(Node, 'guards');
  private _flag = ref(Node, 'flag');
  private _cloth = ref(Sprite, 'flag/cloth');
  private _letter = ref(Label, 'flag/letter');
  private _plate = ref(Node, 'plate');
  private _name = ref(Label, 'plate/name');
  private _attacks = ref(Label, 'plate/attacks');
  private _seal = ref(Node, 'plate/seal');
  private _speech = ref(TipBubble, 'speech');

  private _object!: RaidObjectRow;
  private _index = 0;
  private _isStormed = false;

  override init(object: RaidObjectRow, index: number): void {
    this._object = object;
    this._index = index;
    this._name.text = object.name;
    const soldier = soldierOf(object);
    for (const sentry of this._sentries) {
      sentry.guard(soldier);
    }
  }

  get object(): RaidObjectRow {
    return this._object;
  }

  get isBeaten(): boolean {
    const { team } = CrossBattle.instance;
    return ((team?.progress ?? 0) & (1 << this._index)) !== 0;
  }

  /** Whether the members stand before it: then the great stronghold takes its place. */
  storm(isStormed: boolean): void {
    this._isStormed = isStormed;
    const { width, height } = isStormed ? STRONGHOLD : CAMP;
    this.node.setSize(width, height);
    this.refresh();
  }

  refresh(): void {
    const { battleID } = CrossBattle.instance;
    const { isBeaten, _isStormed: isStormed, _index: index } = this;
    for (const part of [this._camp.node, this._flag, this._plate]) {
      part.active = !isStormed;
    }
    this._guards.active = !isStormed && !isBeaten;
    const camp = isBeaten ? this._takenCamp : this._camps[index % this._camps.length];
    showAsyncImage(this._camp, camp);
    showAsyncImage(this._cloth, this._flags[isBeaten ? 1 : 0]);
    this._letter.text = isBeaten ? this._ourLetter : (Array.from(this._object.name)[0] ?? '');
    this._seal.active = isBeaten;
    this._attacks.node.active = !isBeaten;
    const left = CrossBattle.instance.getNpcAttackNum(this._object.ident, battleID);
    this._attacks.text = `${left}/${ATTACKS}`;
    this._attacks.node.color = left > 0 ? LEFT : NONE_LEFT;
  }

  /** Shows how the camp becomes ours. */
  fall(): void {
    const { _flag: flag, _seal: seal } = this;
    stopTweens(flag);
    stopTweens(seal);
    shine(this.node);
    const { scale } = flag;
    flag.scaleY = 0;
    tween(flag).to(RISE, { scaleY: scale }, ease.backOut).start();
    seal.scale = 1.6;
    seal.opacity = 0;
    tween(seal).delay(RISE).to(STAMP, { scale: 1, opacity: 255 }, ease.sineIn).start();
  }

  /** The leader chooses what the team storms next. What has fallen, or can fall, everybody may look at. */
  onTap(): void {
    if (this.isBeaten) {
      UIManager.instance.open(ViewModule.CROSSBATTLE_DROP_FLAG_VIEW, this._index);
    } else if (this._isStormed) {
      UIManager.instance.open(ViewModule.CROSSBATTLE_PRE_DROP_FLAG_VIEW);
    } else if (CrossBattle.instance.isTeamLeader()) {
      CrossBattle.instance.msg.markReq(this._index);
    } else {
      this._speech.show(this._object.Talk[0]?.content ?? '');
    }
  }
}

/** Soldiers of a camp, by the occupation of its first general. */
function soldierOf({ troops }: RaidObjectRow): number {
  const { general, types } = StaticData.instance;
  const [first] = CrossBattle.instance.getRaidMap()?.Troop[troops]?.Army ?? [];
  const occupation = first && general.getGeneralById(first.generalId)?.occupationType;
  return types.getOccupation(occupation ?? 0)?.soldierId1 ?? 0;
}
