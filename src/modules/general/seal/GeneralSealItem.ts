/*
 * Shows one slot of the lord's seal table as locked, empty or filled, and turns a tap into buying
 * a slot or opening the list of seals. initItem chooses the face from its data and, for a seal,
 * also builds the effect records that can be read through effectData. pos is set separately from
 * the index given to initItem: the index decides whether taps count, and pos names the slot to the
 * list.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { ALL_POS_COUNT, isSenior, nextSlot } from '@/rules/seals';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { effectsOf, levelOf, rowOf, type SealRecord, shortNameOf, shownValueOf } from './sealTexts';
import { showEffects } from './showEffects';

enum STATUS_TYPE {
  NONE = -2,
  /** The slot is still to be bought. */
  LOCK = -1,
  /** Open and empty. */
  ADD = 0,
  /** Holds a seal. */
  HAD = 1,
}

/** Value for a slot that has to be bought. */
export const LOCKED = -1;

/** Effect of a worn seal, as shown and added up. */
export interface SealEffect {
  effect_type: EFFECT_TYPE;
  effect_name: string;
  effect_val: number;
  /** Effects with the same key add up. */
  tech_id: string;
}

/** A slot for a seal on the lord's table. */
export class GeneralSealItem extends UIItem {
  private _nodeLock = ref(Node, 'nodeLock');
  private _nodeAdd = ref(Node, 'nodeAdd');
  private _nodeSeal = ref(Node, 'nodeSeal');
  private _picture = ref(Sprite, 'nodeSeal/sp');
  private _plate = ref(Node, 'nodeSeal/spLvl');
  private _level = ref(Label, 'nodeSeal/spLvl/lb');
  private _name = ref(Label, 'nodeSeal/spLvl/name');
  private _effects = ref(Node, 'nodeSeal/layout');
  private _selected = ref(Node, 'spSelected');

  private _index = 0;
  private _pos = 0;
  private _status = STATUS_TYPE.NONE;
  private _sealData?: SealRecord | typeof LOCKED;
  private _effectData: SealEffect[] = [];

  /** The slot, counted from 0. */
  get pos(): number {
    return this._pos;
  }
  set pos(pos: number) {
    this._pos = pos;
  }

  get sealData(): SealRecord | typeof LOCKED | undefined {
    return this._sealData;
  }

  get effectData(): readonly SealEffect[] {
    return this._effectData;
  }

  initItem(data: SealRecord | typeof LOCKED | undefined, index: number): void {
    this._sealData = data;
    this._index = index;
    // Emptied first, so a locked or empty slot adds nothing from the seal it held before.
    this._effectData = [];
    // LOCKED is -1 and so truthy; tested later, it would be taken for a seal.
    if (data === LOCKED) {
      this._showFace(STATUS_TYPE.LOCK);
    } else if (data) {
      this._showFace(STATUS_TYPE.HAD);
      this._showSeal(data);
    } else {
      this._showFace(STATUS_TYPE.ADD);
    }
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  clearData(): void {
    // NONE matches none of the three faces, so all of them are hidden.
    this._showFace(STATUS_TYPE.NONE);
    this.selectStatus(false);
    this._pos = 0;
    this._sealData = undefined;
    this._effectData = [];
  }

  onTouch(): void {
    // Indexes from 0 to ALL_POS_COUNT - 1 react to taps; higher ones are ignored.
    if (this._index >= ALL_POS_COUNT) {
      return;
    }
    if (this._status === STATUS_TYPE.LOCK) {
      this._buySlot();
    } else {
      this._choose();
    }
  }

  private _showFace(status: STATUS_TYPE): void {
    this._status = status;
    this._nodeLock.active = status === STATUS_TYPE.LOCK;
    this._nodeAdd.active = status === STATUS_TYPE.ADD;
    this._nodeSeal.active = status === STATUS_TYPE.HAD;
  }

  private _showSeal(seal: SealRecord): void {
    const row = rowOf(seal.medalId);
    const level = levelOf(seal);
    const effects = effectsOf(seal.medalId, level);
    showAsyncImage(this._picture, picturePath(row?.icon));
    // A senior seal keeps its plate even without a name, as the plate also carries the level.
    this._plate.active = isSenior(seal.medalId) || Boolean(row?.name);
    this._level.text = level ? `Lv.${level}` : '';
    this._name.text = row?.name ?? '';
    showEffects(this._effects, effects);
    // The key joins techId and effectType with 00 between: techId 12 and effectType 3 give 12003,
    // so the same pair in two slots gets the same key.
    this._effectData = effects.map((effect) => ({
      effect_type: effect.effectType,
      effect_name: shortNameOf(effect),
      effect_val: shownValueOf(effect),
      tech_id: `${effect.techId}00${effect.effectType}`,
    }));
  }

  /** Whichever locked slot is tapped, the next one is bought. */
  private _buySlot(): void {
    const { general, level, gold } = Account.get().role;
    // num is the number of open slots: at 3, nextSlot is asked with 3 and the level warning names
    // slot 4. Without a record it counts as 0.
    const open = general.sealsData?.num ?? 0;
    const next = nextSlot(open);
    if (!next) {
      return;
    }
    // Level is tested before gold, so a lord short of both is told of the level. Having exactly
    // the required level or price is enough.
    if (level < next.level) {
      warn('dialog.medal.text16_1', open + 1, next.level);
      return;
    }
    if (gold < next.cost) {
      warn('cities.battle.text120');
      return;
    }
    const question =
      `${getText('dialog.medal.text13')}${withCommas(next.cost)}${getText('tower.enter.notice13')}` +
      `\n${getText('wifeandson.needcoins2')}`;
    MessageBox.Show(question, '', () => {
      ask(Protocol.C_2_S_BUY_MEDAL_POS, {}, Protocol.S_2_C_BUY_MEDAL_POS);
    });
  }

  private _choose(): void {
    this.selectStatus(true);
    EventCenter.instance.emit(EventEnum.GENERAL_SEAL_SELECT_HEAD, this);
    // The list takes a seal or undefined, so the LOCKED mark must not reach it.
    const seal = this._sealData === LOCKED ? undefined : this._sealData;
    // Slots count from 1 in the list, since 0 there means taking a seal off: pos 2 is passed as 3.
    UIManager.instance.open(ViewModule.GENERAL_SEAL_LIST_VIEW, seal, this._pos + 1);
  }
}
