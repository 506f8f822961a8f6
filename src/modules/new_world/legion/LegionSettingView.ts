import { Account } from '@/cache/account/Account';
import { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { LegionEnterSetting } from '@/cache/new_world/LegionEnterSetting';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EditBox, ref, Toggle } from '@/engine';
import { CropGate } from '@/modules/crops/CropGate';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

export type EntryLimits = Pick<LegionEnterSetting, 'levelLimit' | 'powerLimit' | 'autoApply'>;

const STEP = 10;
const TOP_LEVEL = 999;
/** Those who stand before the gate for all who may come. */
const ANYBODY = [0, 1, 2, 3, 4].map((id) => new CropApplyMemberInfo(id));

/** From what level and power on players can join the legion, and whether they have to ask. */
export class LegionSettingView extends UIView {
  private _gate = ref(CropGate, 'container/gate');
  private _level = ref(EditBox, 'container/levelBar/edit_box');
  private _power = ref(EditBox, 'container/powerBar/edit_box');
  private _auto = ref(Toggle, 'container/auto');

  private _isFounding = false;
  private _save: ((limits: EntryLimits) => void) | null = null;
  private _limits: EntryLimits = new LegionEnterSetting();

  /** A legion that is being founded hands over its limits; others have theirs on the server. */
  override init(
    isFounding: boolean,
    save: (limits: EntryLimits) => void,
    limits: EntryLimits = new LegionEnterSetting(),
  ): void {
    this._isFounding = isFounding;
    this._save = save;
    this._limits = limits;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    this._show(this._limits);
    if (!this._isFounding) {
      this.hear(Protocol.S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, this._onLimits);
      const { myLegionId: legion_id } = Account.get().role.newWorld;
      this.watch(Protocol.C_2_S_NEWWORLD_CHECK_DECLARATION, { legion_id });
    }
  }

  private _onLimits(answer: Answers['S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT']): void {
    if (answer.legion_id === Account.get().role.newWorld.myLegionId) {
      this._show(LegionEnterSetting.from(answer));
    }
  }

  private _show({ levelLimit, powerLimit, autoApply }: EntryLimits): void {
    this._level.text = levelLimit || '';
    this._power.text = powerLimit || '';
    this._auto.isChecked = autoApply > 0;
    this.onAuto();
  }

  /** The gate stands open for who need not ask. */
  onAuto(): void {
    this._gate.isOpen = this._auto.isChecked;
    this._gate.showQueue(ANYBODY, null);
  }

  onAdd(): void {
    this._level.text = Math.min(TOP_LEVEL, numberIn(this._level) + STEP);
  }

  onReduce(): void {
    this._level.text = Math.max(0, numberIn(this._level) - STEP) || '';
  }

  onOK(): void {
    this._save?.({
      levelLimit: numberIn(this._level),
      powerLimit: numberIn(this._power),
      autoApply: this._auto.isChecked ? 1 : 0,
    });
    this.disposeSelf();
  }
}

/** 0 for a field without a number. */
const numberIn = ({ text }: EditBox): number => Math.max(0, Number.parseInt(text, 10) || 0);
