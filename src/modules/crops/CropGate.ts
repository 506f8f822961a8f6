import type { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { UIItem } from '@/core/common/UIItem';
import { Node, Picture, ref } from '@/engine';
import { lookOfApplicant } from './CropApplyItem';

const SCENE = 'ui/scenes/corps_apply/';

/** The gate of the corps and who waits before it. While it stands open for everybody, the guard has a drink. */
export class CropGate extends UIItem {
  private _picture = ref(Picture, 'picture');
  private _guard = ref(Picture, 'guard');
  private _queue = ref(Node, 'queue');

  set isOpen(isOpen: boolean) {
    const state = isOpen ? 'open' : 'shut';
    this._picture.path = `${SCENE}gate/${state}`;
    this._guard.path = `${SCENE}guard/${state}`;
  }

  /** The selected one has come to the front; behind him stand the next ones of the list. */
  showQueue(list: readonly CropApplyMemberInfo[], selected: CropApplyMemberInfo | null): void {
    const others = list.filter((applicant) => applicant !== selected);
    const queue = selected ? [selected, ...others] : others;
    for (const place of this._queue.children) {
      const applicant = queue[Number(place.name)];
      place.active = applicant !== undefined;
      const picture = place.getComponent(Picture);
      if (applicant && picture) {
        picture.path = `${SCENE}petitioner/${lookOfApplicant(applicant.acc_id)}`;
      }
    }
  }
}
