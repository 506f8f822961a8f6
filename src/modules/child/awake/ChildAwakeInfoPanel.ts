/*
 * Shows a grown child's portrait, names and skill, and seven bars with their limits. The child is
 * remembered when the panel is set up, so that a later refresh can read its changed values and
 * move the bars and numbers without touching the rest.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Label, ProgressBar, ref, refs, Sprite } from '@/engine';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { outOf } from '@/utils/outOf';
import { nameOf, portraitOf, rankOf } from '../kidLook';

/** Value and limit. Attributes are whole numbers, growths have one decimal. */
type State = readonly [value: number, most: number, isGrowth?: true];

/** Values of a grown child with their limits. */
export class ChildAwakeInfoPanel extends UIItem {
  /** Bars from top to bottom. */
  _bars = refs(ProgressBar);
  _values = refs(Label);

  private _headIcon = ref(Sprite, 'headNode/icon');
  private _headFrame = ref(KitSprite, 'headNode/quality');
  private _nameLb = ref(Label, 'nameLb');
  private _professionLb = ref(Label, 'professionLb');
  private _skillLb = ref(Label, 'skillLb');

  private _child: ChildData | null = null;

  override init(child: ChildData): void {
    this._child = child;
    const rank = rankOf(child);
    this._headFrame.part = `ui/kit/cells/${rank}`;
    showAsyncImage(this._headIcon, portraitOf(child));
    this._nameLb.text = nameOf(child);
    this._nameLb.node.color = QUALITY_INK[rank];
    this._professionLb.text = child.getProfessionName();
    this._skillLb.text = child.skillName;
    this.refresh();
  }

  refresh(): void {
    if (this._child) {
      stateOf(this._child).forEach(([value, most, isGrowth], row) => {
        // Growths are cut, not rounded, to one decimal: 1.29 becomes 1.2. Going through two
        // decimals first keeps a value such as 1.2999999 at 1.3 instead of dropping it to 1.2.
        const shown = isGrowth ? Number(value.toFixed(2).slice(0, -1)) : Math.floor(value);
        const write = (steps: number) => (isGrowth ? `${steps / 10}/${most}` : outOf(steps, most));
        this._bars[row].progress = shown / most;
        // Growths are counted in tenths, so that the steps are whole numbers: 1.2 runs as 12 and
        // is written as 1.2 again.
        countTo(this._values[row], isGrowth ? Math.round(10 * shown) : shown, write);
      });
    }
  }
}

/**
 * The position in this list selects the bar and the label, so the order must match that of the
 * nodes in the scene.
 */
function stateOf(child: ChildData): readonly State[] {
  const { CHILD_ATTR_LIMIT, CHILD_ATTR_INC_LIMIT, ADD_SOLIDER_LIMIT } = CommonConfig;
  return [
    [child.leader, CHILD_ATTR_LIMIT],
    [child.leaderInc, CHILD_ATTR_INC_LIMIT, true],
    [child.strength, CHILD_ATTR_LIMIT],
    [child.strengthInc, CHILD_ATTR_INC_LIMIT, true],
    [child.intellect, CHILD_ATTR_LIMIT],
    [child.intellInc, CHILD_ATTR_INC_LIMIT, true],
    [child.awakeSoldierNum, ADD_SOLIDER_LIMIT],
  ];
}
