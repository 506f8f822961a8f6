import type { StarActivity } from '@/cache/seven_star_box/StarBox';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Layer, Node, prefabRef, RichText, ref } from '@/engine';
import { INK } from '@/theme';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';
import { SEVENSTAR_BOX_CHEST_STARE, SevenStarBoxChestItem } from './SevenStarBoxChestItem';

const { CLOSE, CAN_OPEN, HAS_OPEN } = SEVENSTAR_BOX_CHEST_STARE;

/** Progress bar with the chests that open as gold is spent on keys. */
export class StarChests extends UIItem {
  _barChestPfb = prefabRef();

  /** Label for the gold that the next chest still needs. */
  private _costHintLb = ref(RichText, 'board/costHintLb');
  private _chestsNode = ref(Node, 'leftbg/chestsNode/view/content');
  private _air = ref(Layer, 'air');

  private _type!: StarActivity;
  /** Gold in each chest, and the gold that has to be spent. */
  private _expDataArr: readonly (readonly number[])[] = [];

  /** Shows the chests of an activity, all shut until the server has sent their state. */
  load(type: StarActivity, entries: readonly (readonly number[])[]): void {
    this._type = type;
    this._expDataArr = entries;
    for (const surplus of this._chestsNode.children.slice(entries.length)) {
      surplus.destroy();
    }
    for (let index = this._chestsNode.children.length; index < entries.length; index++) {
      const node = instantiate(this._barChestPfb);
      this._chestsNode.addChild(node);
      const chest = this._chestAt(index);
      if (chest) {
        chest.air = this._air;
        chest.loadData(type, CLOSE, index);
      }
    }
  }

  /** Shows the gold spent. Bit n is set while chest n is reached and not opened. */
  setProgress(progress: number, bits: number): void {
    this._showHint(progress);
    for (const [index, entry] of this._expDataArr.entries()) {
      const reached = (bits >> index) & 1 ? CAN_OPEN : HAS_OPEN;
      const state = progress >= entry[1] ? reached : CLOSE;
      this._chestAt(index)?.loadData(this._type, state, index, entry);
    }
  }

  private _showHint(progress: number): void {
    const goals = this._expDataArr.map(([, goal]) => goal);
    const next = goals.findLast(
      (goal, index) => progress < goal && progress >= (goals[index - 1] ?? 0),
    );
    const missing = next && StringUtil.rich(next - progress, INK.gold);
    this._costHintLb.text = missing ? markedText('sevenstar.hint.desc1', missing) : '';
  }

  private _chestAt(index: number): SevenStarBoxChestItem | null | undefined {
    return this._chestsNode.children[index]?.getComponent(SevenStarBoxChestItem);
  }
}
