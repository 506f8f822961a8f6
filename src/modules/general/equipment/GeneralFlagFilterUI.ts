import { EventCenter, type Payload } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref, refs, Toggle } from '@/engine';

type Choice = Payload<EventEnum.GENERAL_FLAG_FILTER>;

/** Chooses for which soldiers the listed flags are, and what they raise. Nothing chosen stands for any. */
export class GeneralFlagFilterUI extends UIView {
  /** Toggles in the order of the soldiers' numbers, from 1. */
  _soldiers = refs(Toggle);
  _attributes = refs(Toggle);

  private _spMask = ref(Node, 'spMask');

  override init({ attrType, soldierType }: Choice): void {
    check(this._soldiers, soldierType);
    check(this._attributes, attrType);
  }

  override start(): void {
    super.start();
    this._spMask.on('touch-end', this.disposeSelf, this);
  }

  onSure(): void {
    const choice = {
      attrType: checkedOf(this._attributes),
      soldierType: checkedOf(this._soldiers),
    };
    EventCenter.instance.emit(EventEnum.GENERAL_FLAG_FILTER, choice);
    this.disposeSelf();
  }
}

function check(toggles: readonly Toggle[], number: number): void {
  toggles.forEach((toggle, index) => {
    toggle.setSilently(index + 1 === number);
  });
}

const checkedOf = (toggles: readonly Toggle[]) =>
  toggles.findIndex(({ isChecked }) => isChecked) + 1;
