import { View } from '@/core/common/View';

/** The rules of the eight troops. */
export class EightTroopsExplainView extends View {
  onClose(): void {
    this.disposeSelf();
  }
}
