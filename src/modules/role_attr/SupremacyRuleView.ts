import { View } from '@/core/common/View';

/** The rules of the stages. */
export class SupremacyRuleView extends View {
  onClose(): void {
    this.disposeSelf();
  }
}
