import { UIView } from '@/core/common/UIView';
import { Label, ref, ScrollView } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

export const PRIZE_ROWS = 8;
export const PRIZE_COLUMNS = 6;
/** The titles, which the prefab holds. */
export const TITLES = 2;
/** The id of the first text; column by column the others follow. */
const FIRST_TEXT = 415;

/** The rules of the cups, with what each place brings. */
export class ChallengeExplainView extends UIView {
  private _contents = ref(ScrollView, 'body/contents');

  override onLoad(): void {
    super.onLoad();
    const { localText } = StaticData.instance;
    const rows = this._contents.content?.find('rewards')?.children ?? [];
    for (const [row, { children: cells }] of rows.entries()) {
      for (const [column, cell] of cells.entries()) {
        const label = cell.getComponent(Label);
        if (label && column !== TITLES) {
          const id = FIRST_TEXT + row + PRIZE_ROWS * column;
          label.text = localText.getLangById(id);
          cell.color = localText.getColorById(id);
        }
      }
    }
  }

  close(): void {
    this.node.destroy();
  }
}
