import { ask } from '@/core/common/ask';
import { addFrame, type CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { BlockInput, Button, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';

/** The name of a value, by the key of its text, and the value; null hides the row. */
export type InfoRow = readonly [key: string, value: string | number] | null;

const ROWS = 10;
/** The room between two buttons of a line. */
const GAP = 10;
/** The panel's edge to both sides of its buttons. */
const MARGIN = 20;

/** The panel of a place on the map of the empire. The map beside it stays free: a tap there shows another place. */
export abstract class WorldAreaPanel extends View {
  _commonFirstUI = prefabRef();

  protected _jsonData!: WorldObjectRow;
  /** State of the area; null until the server has sent it. */
  protected _data: Answers['S_2_C_WORLD_AREA_INFO'] | null = null;

  private _bg = ref(Node, 'bg');
  private _infoLabels = ref(Node, 'bg/info');
  private _btns = ref(Node, 'bg/btns');
  private _frame!: CommonFirstUIItem;

  override init(row: WorldObjectRow): void {
    this._jsonData = row;
  }

  override onLoad(): void {
    super.onLoad();
    this._bg.addComponent(BlockInput);
    this._frame = addFrame(this._bg, this._commonFirstUI);
    this._frame.node.zIndex = -1;
    this._frame.closeFun = () => this.disposeSelf();
    this._showPlace();
  }

  override start(): void {
    super.start();
    this._load();
  }

  /** Shows what is known of the place before the server has answered. */
  protected _showPlace(): void {
    this._frame.title = this._jsonData.name;
    this._showInfo([]);
  }

  /** Asks the server about the place. */
  protected abstract _load(): void;

  /** Fills the rows in their order; those beyond the list are hidden. */
  protected _showInfo(rows: readonly InfoRow[]): void {
    for (let index = 0; index < ROWS; index++) {
      const node = this._infoLabels.find(`infoBg_${index + 1}`);
      const row = rows[index];
      if (node) {
        node.active = Boolean(row);
        writeText(node, 'leftLabel', row ? getText(row[0]) : '');
        writeText(node, 'rightLabel', String(row?.[1] ?? ''));
      }
    }
  }

  protected _button(number: number): Button | undefined {
    return this._btns.find(`btn_${number}`)?.getComponent(Button) ?? undefined;
  }

  protected _wire(number: number, key: string, tap: () => void): void {
    const button = this._button(number);
    if (button) {
      CCUtil.btnName(button, getText(key));
      button.node.on('click', tap, this);
    }
  }

  /** Declares a battle for the place. Some servers answer only a refusal, and otherwise tell all corps the date. */
  protected _declareBattle(): void {
    ask(Protocol.C_2_S_REQUEST_MUTI_BATTLE_PVP, { world_area_id: this._jsonData.ident }, [
      Protocol.S_2_C_MUTI_BATTLE_APPLY_RES,
      Protocol.S_2_C_MUTIL_BATTLE_MSG,
    ]);
  }

  protected _setButton(number: number, isShown: boolean, isInteractable = true): void {
    const button = this._button(number);
    if (button) {
      button.node.active = isShown;
      button.interactable = isInteractable;
    }
  }

  /** Lets the shown buttons of a line share its width. */
  protected _alignButtons(...numbers: readonly number[]): void {
    const shown = numbers.flatMap((number) => this._button(number)?.node ?? []);
    const nodes = shown.filter(({ active }) => active);
    const room = this._bg.width - 2 * MARGIN;
    const width = (room + GAP) / nodes.length - GAP;
    nodes.forEach((node, index) => {
      node.setSize(width, node.height);
      node.x = (width - room) / 2 + index * (width + GAP);
    });
  }
}
