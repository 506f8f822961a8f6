import { Account } from '@/cache/account/Account';
import { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { UIView } from '@/core/common/UIView';
import { EditBox, ref } from '@/engine';
import { saveAutoJoin } from './autoJoin';
import { CropGate } from './CropGate';

const STEP = 10;
const TOP_LEVEL = 999;
/** Sample applicants for the picture of the gate. */
const ANYBODY = [0, 1, 2, 3, 4].map((id) => new CropApplyMemberInfo(id));

/** Form for the conditions of automatic admission. An empty field is no condition. */
export class CropsAutoJoinView extends UIView {
  private _gate = ref(CropGate, 'board/gate');
  private _level = ref(EditBox, 'board/levelBar/edit_box');
  private _contribution = ref(EditBox, 'board/contributeBar/edit_box');

  override start(): void {
    super.start();
    const { level, contribution } = Account.get().role.crops.autoJoinSetting;
    this._gate.isOpen = true;
    this._gate.showQueue(ANYBODY, null);
    this._level.text = level < 0 ? '' : level;
    this._contribution.text = contribution < 0 ? '' : contribution;
  }

  onAdd(): void {
    this._level.text = Math.min(TOP_LEVEL, Math.max(0, readNumber(this._level)) + STEP);
  }

  onReduce(): void {
    const level = readNumber(this._level) - STEP;
    this._level.text = level > 0 ? level : '';
  }

  onOK(): void {
    const [level, contribution] = [this._level, this._contribution].map(readNumber);
    // Two empty fields admit everybody. Both below 0 would admit nobody, so the level is sent as 0.
    saveAutoJoin(contribution < 0 ? Math.max(0, level) : level, contribution);
    this.disposeSelf();
  }
}

/** Number in a field; -1 for an empty or invalid one. */
function readNumber({ text }: EditBox): number {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? -1 : Math.max(0, number);
}
