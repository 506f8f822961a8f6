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
/** Sample applicants for the picture of the gate. */
const ANYBODY = [0, 1, 2, 3, 4].map((id) => new CropApplyMemberInfo(id));

/** Conditions for joining the legion: level, power, and whether the commander decides. */
export class LegionSettingView extends UIView {
  private _gate = ref(CropGate, 'container/gate');
  private _level = ref(EditBox, 'container/levelBar/edit_box');
  private _power = ref(EditBox, 'container/powerBar/edit_box');
  private _auto = ref(Toggle, 'container/auto');

  private _isFounding = false;
  private _save: ((limits: EntryLimits) => void) | null = null;
  private _limits: EntryLimits = new LegionEnterSetting();
  private _isTold = false;

  /**
   * Shows the given limits of a legion that is being founded, or requests those of an existing one.
   */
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

  /** What the player has changed since the first answer stays. */
  private _onLimits(answer: Answers['S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT']): void {
    if (!this._isTold && answer.legion_id === Account.get().role.newWorld.myLegionId) {
      this._isTold = true;
      this._show(LegionEnterSetting.from(answer));
    }
  }

  private _show({ levelLimit, powerLimit, autoApply }: EntryLimits): void {
    this._level.text = levelLimit || '';
    this._power.text = powerLimit || '';
    this._auto.isChecked = autoApply > 0;
    this.onAuto();
  }

  /** Opens or closes the painted gate with the switch. */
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

/** Number in a field; 0 for an empty or invalid one. */
const numberIn = ({ text }: EditBox): number => Math.max(0, Number.parseInt(text, 10) || 0);
