import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { Button, RichText, ref } from '@/engine';

export interface RoundDetail {
  readonly text: string;
  readonly color?: number;
  /** Whether a tap opens the report of a fight. */
  readonly isBtn?: boolean;
  readonly report?: string;
}

const LINK_SIZE = 18;
/** Factor by which letters are drawn larger and then shrunk, as tables are enlarged. */
export const SHARPNESS = 2;

/** A cell in the table of a match's fights. */
export class RoundNameItem extends UIItem {
  private _label = ref(RichText, 'label');
  private _button = ref(Button, '.');

  private _report = '';

  refresh({ text, color, isBtn = false, report = '' }: RoundDetail): void {
    this._report = report;
    if (color !== undefined) {
      this._label.node.color = color;
    }
    if (isBtn) {
      this._label.fontSize = LINK_SIZE * SHARPNESS;
      this._label.lineHeight = LINK_SIZE * SHARPNESS;
    }
    this._label.text = isBtn ? `<u>${text}</u>` : text;
    this._button.enabled = isBtn;
  }

  onClick(): void {
    if (this._report) {
      Competition.instance.showBattle(this._report);
    }
  }
}
