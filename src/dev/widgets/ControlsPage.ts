/*
 * Fills the page of controls and answers its widgets: `start` hands the two lists their numbers
 * and hooks up the long press, while the widgets call the public handlers by name. Choices and
 * holds are reported as text through `say`; the slider moves the bar instead, and the cooldown
 * starts on the tapped button itself.
 */
import { CdItem } from '@/core/common/CdItem';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { List } from '@/core/common/List';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIManager } from '@/core/manager/UIManager';
import {
  Component,
  Label,
  type Node,
  type PointerInput,
  ProgressBar,
  ref,
  type Slider,
} from '@/engine';

export const ITEMS = 300;
export const CELLS = 10_000;

/**
 * Counts from 1, not from 0: `numbers(3)` gives 1, 2, 3.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Lists that fill themselves, and everything that the player sets, writes or holds. */
export class ControlsPage extends Component {
  private _items = ref(SuperScrollView, 'items/list');
  private _cells = ref(List, 'cells/list');
  private _bar = ref(ProgressBar, 'inputs/bar');
  private _held = ref(CommonLongPress, 'inputs/hold');

  override start(): void {
    void this._items.setData(numbers(ITEMS), true);
    // Both handlers are set before `array`, so that they are in place when the numbers arrive.
    this._cells.setRenderHandler(this._fillCell, this);
    this._cells.setSelectHandler(this._onCell, this);
    this._cells.array = numbers(CELLS);
    let frames = 0;
    this._held.interval = 0.3;
    this._held.longPressUpdate = () => {
      frames++;
    };
    this._held.endLongPress = () => say(`按住了 ${frames} 帧`);
  }

  /** Far enough to see that only what is in view is drawn. */
  onJump(): void {
    this._items.scrollToIndex(ITEMS / 2);
  }

  onSlide({ progress }: Slider): void {
    this._bar.progress = progress;
  }

  onCheck({ node }: Component): void {
    say(node.name);
  }

  onCoolDown({ currentTarget }: PointerInput): void {
    currentTarget.getComponent(CdItem)?.startCD();
  }

  /**
   * A cell without a number gets an empty text, or else a cell used before would go on showing its
   * old number.
   */
  private _fillCell(_index: number, cell: Node, row: number | undefined): void {
    const label = cell.getComponentInChildren(Label);
    if (label) {
      label.text = row ?? '';
    }
  }

  private _onCell(_index: number, _cell: Node, row: number): void {
    say(`第 ${row} 格`);
  }
}

function say(text: string): void {
  UIManager.instance.showHyperText(text);
}
