/*
 * Lists equipment by kind, describes the piece taken up and sells it for purple or orange jade.
 * onLoad splits the static rows into two lists by their jade; _showKind builds cells from them,
 * and a selected cell comes back as an event to _onSelect, which keeps its row in
 * _equipmentItemData. The description and onExchange both work from that row. A purchase goes from
 * a local check through a question to the server, and its answer is handled in two places: _buy
 * moves the jade label, while _onBuyEquipment tells the player the outcome.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { Toast } from '@/core/common/Toast';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  cloneNode,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  RichText,
  ref,
  Sprite,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import { largePicture } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { BusinessmanEquipment } from './BusinessmanEquipment';

const { PURPLE_JADE, ORANGE_JADE } = REWARD_GOODS_TYPE;
/**
 * Colour of the bonus that follows the name of an effect.
 */
const EFFECT = 0xcca92f;
/** Text in place of attributes that are hidden until the purchase. */
const SECRET = '??';

/** The equipment that the secret businessman sells for jade. */
export class EquipmentConverView extends UIView {
  _equipmentPrefab = prefabRef();

  private _havePurple = ref(Label, 'have_purple_num');
  private _haveOrange = ref(Label, 'have_orange_num');
  private _menuList = ref(Node, 'menu_list');
  private _itemBorder = ref(Node, 'item_border');
  private _list = ref(Node, 'equipment_list/view/content');
  private _icon = ref(Sprite, 'icon');
  private _purpleNum = ref(Label, 'purple_num');
  private _orangeNum = ref(Label, 'orange_num');
  private _attributes = ref(Node, 'attribute_list');
  /**
   * Templates for the lines of the description. They lie outside attribute_list, because
   * _showEquipment destroys all children of that node.
   */
  private _row = ref(Node, 'row');
  private _effectRow = ref(Node, 'template2');

  /**
   * Filled once in onLoad, then filtered by kind whenever _showKind runs.
   */
  private _purpleItems: EquipmentRow[] = [];
  private _orangeItems: EquipmentRow[] = [];
  /**
   * The row that is described and would be bought; null until a first cell has reported its
   * selection.
   */
  private _equipmentItemData: EquipmentRow | null = null;
  private _oldSelectNode: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    // Listening starts before _showKind selects the first piece, because a selection reaches the
    // description through _onSelect.
    this.hear(Protocol.S_2_C_BUY_EQUIPMENT, this._onBuyEquipment);
    this.hear(Protocol.S_2_C_EXCHANGE_JADE_ORANGE, this._onExchangeJade);
    this.on(EventEnum.BUSINESSMAN_EQUIPMENT_SELECT, this._onSelect);
    this.on(EventEnum.PURPLE_TO_ORANGE, this._exchangeJade);
    this.on(EventEnum.UPDATE_JADES_VAL, this._showJades);
    for (const tab of this._menuList.children) {
      tab.on('touch-end', this._onKindTouch, this);
    }
    const rows = Object.values(StaticData.instance.equipment.json);
    this._purpleItems = rows.filter(({ costType }) => costType === PURPLE_JADE);
    this._orangeItems = rows.filter(({ costType }) => costType === ORANGE_JADE);
    this._showJades();
    this._showKind(ITEM_TYPE.ITEM_WEAPON);
  }

  // The shelves

  private _onKindTouch({ currentTarget: tab }: PointerInput): void {
    // The tab's position is relative to menu_list, while the border lies outside that list, so the
    // list's own offset is added.
    this._itemBorder.setPosition(tab.x + this._menuList.x, tab.y + this._menuList.y);
    // Tabs are named after the number of their kind: "6" becomes 6. Without the conversion, the
    // strict comparison with a row's type would match nothing.
    this._showKind(Number(tab.name));
  }

  /**
   * Shows a kind of equipment, with pieces for purple jade first; the first of them gets selected.
   */
  private _showKind(kind: ITEM_TYPE): void {
    this._list.destroyChildren();
    // The cells have just been destroyed, so the next selection must not try to deselect one of
    // them.
    this._oldSelectNode = null;
    const isOfKind = ({ type }: EquipmentRow) => type === kind;
    const [first] = this._purpleItems.filter(isOfKind).map((row) => this._addCell(row));
    for (const row of this._orangeItems.filter(isOfKind)) {
      this._addCell(row);
    }
    first?.select();
  }

  private _addCell(row: EquipmentRow): BusinessmanEquipment {
    const cell = addCopy(this._list, this._equipmentPrefab, BusinessmanEquipment);
    cell.init(row);
    return cell;
  }

  private _onSelect({ node }: { node: Node }): void {
    // A cell that reports itself again keeps its mark; when another one reports, the former loses
    // it, so that a single cell stands out.
    if (node !== this._oldSelectNode) {
      this._oldSelectNode?.getComponent(BusinessmanEquipment)?.deselect();
    }
    this._oldSelectNode = node;
    this._equipmentItemData = node.getComponent(BusinessmanEquipment)?.itemData ?? null;
    this._showEquipment();
  }

  // The piece that has been taken up

  private _showEquipment(): void {
    const row = this._equipmentItemData;
    // Cleared before the check, so that a missing row leaves an empty description instead of the
    // former one.
    this._attributes.destroyChildren();
    if (!row) {
      return;
    }
    const { cost = 0, costType } = row;
    // Both prices are written, the unused one as 0: a piece for 20 purple jade shows 20 and 0, one
    // for 500 orange jade shows 0 and 500.
    this._purpleNum.text = costType === PURPLE_JADE ? cost : 0;
    this._orangeNum.text = costType === ORANGE_JADE ? cost : 0;
    const picture = largePicture(row.icon);
    showAsyncImage(
      this._icon,
      picture,
      undefined,
      (reason) => void console.log('businessman-->', reason),
    );
    this._describe(row);
  }

  /**
   * Makes eight lines, titled eq1 to eq8: three plain ones, the effect, and four whose values stay
   * secret.
   */
  private _describe({ name, qualityType, needLevel, effectType, effectValue }: EquipmentRow): void {
    const { types } = StaticData.instance;
    const level = getText('general.info.label1') + needLevel + getText('general.info.lvl');
    this._addRow('eq1', name, types.getQualityColor(qualityType));
    this._addRow('eq2', `1${getText('eq.lvl')}`);
    this._addRow('eq3', level);
    this._addEffect(types.getEffectTypeName(effectType), effectValue);
    for (const title of ['eq5', 'eq6', 'eq7', 'eq8']) {
      this._addRow(title, SECRET);
    }
  }

  private _addRow(title: string, value: string, color?: number): void {
    const row = this._addLine(this._row, title);
    writeText(row, 'value', value, color);
  }

  /**
   * Takes the second template, whose value is a RichText, so that the bonus can be coloured apart
   * from the name. A value of 12 adds " +12" in the colour EFFECT.
   */
  private _addEffect(name: string, value: number): void {
    const text = this._addLine(this._effectRow, 'eq4').find('value')?.getComponent(RichText);
    if (text) {
      text.text = name + StringUtil.rich(` +${value}`, EFFECT);
    }
  }

  private _addLine(template: Node, title: string): Node {
    const row = cloneNode(template);
    // Switched on explicitly, so that the template itself can stay hidden.
    row.active = true;
    this._attributes.addChild(row);
    writeText(row, 'title', getText(title));
    return row;
  }

  // Buying

  onExchange(): void {
    const row = this._equipmentItemData;
    if (!row) {
      return;
    }
    // Checked before the question, so that the player is not asked about a purchase that the
    // account already rules out.
    const lack = this._lackFor(row);
    if (lack) {
      refuse(lack);
      return;
    }
    const { cost = 0, costType, name } = row;
    // Ending of the text key that names the jade in the question: 1 for purple, 2 for orange.
    const jade = costType === PURPLE_JADE ? 1 : 2;
    const question = [
      getText('superbusiness.exchangegoods'),
      cost,
      getText(`superbusiness.exchangegoods${jade}`),
      `[${name}]`,
    ];
    // The row is bound here, so a confirmation buys the piece named in the question, even if
    // _equipmentItemData has changed by then.
    MessageBox.Show(question.join(''), '', () => this._buy(row));
  }

  /**
   * Buys a piece. The remaining jade is shown with the answer, as some servers do not send it by
   * themselves.
   */
  private _buy({ ident: equipmentTypeId, cost = 0, costType }: EquipmentRow): void {
    const { role } = Account.get();
    const isPurple = costType === PURPLE_JADE;
    const [label, kind] = isPurple
      ? ([this._havePurple, 'purpleJade'] as const)
      : ([this._haveOrange, 'orangeJade'] as const);
    // Reckoned before the request, since role[kind] may already have been lowered when the answer
    // arrives.
    const left = role[kind] - cost;
    ask(Protocol.C_2_S_BUY_EQUIPMENT, { equipmentTypeId }, Protocol.S_2_C_BUY_EQUIPMENT, {
      onAnswer: ({ ret }) => {
        // The view may have been closed while the request was under way, and its label with it.
        if (ret === ServerRetEnum.SUCCESS && this.isValid) {
          // With 45 jade and a price of 20, left is 25. If the account still says 45, the label
          // goes to 25; if it has meanwhile fallen further, say to 20, the smaller and newer
          // figure wins.
          countTo(label, Math.min(left, role[kind]));
        }
      },
    });
  }

  /** The key of what stands against a purchase; none if it can be. */
  private _lackFor({ cost = 0, costType }: EquipmentRow): string {
    // Jade is checked before room, so a player who lacks both hears about the jade. An exact
    // amount suffices: a price of 60 passes with 60 and fails with 59. A warehouse of 40 places
    // still takes a piece at 39, but not at 40.
    const { purpleJade, orangeJade, usedWarehouseNum, warehouseNum } = Account.get().role;
    if (costType === PURPLE_JADE && cost > purpleJade) {
      return 'superbusiness.purplelack';
    }
    if (costType === ORANGE_JADE && cost > orangeJade) {
      return 'superbusiness.orangelack';
    }
    return usedWarehouseNum >= warehouseNum ? 'superbusiness.fullwarehouse' : '';
  }

  /** The player may have taken up another piece meanwhile. */
  private _onBuyEquipment({ ret, equipmentTypeId }: Answers['S_2_C_BUY_EQUIPMENT']): void {
    // The piece is looked up by the id in the answer, not taken from _equipmentItemData.
    const row = StaticData.instance.equipment.getItemById(equipmentTypeId);
    if (ret !== ServerRetEnum.SUCCESS || !row) {
      refuse('superbusiness.refused');
      // Brings the labels back to what the account holds.
      this._showJades();
      return;
    }
    // The success message comes in two halves, with the name of the piece between them.
    const [before, after] = ['', '1'].map((part) => getText(`superbusiness.showsuccess${part}`));
    praise(`${before}[${row.name}]${after}`);
    pop(this._icon.node);
  }

  // Jade

  onPurpleToOrange(): void {
    const { purpleJade } = Account.get().role;
    UIManager.instance.show(ViewModule.PURPLE_TO_ORANGE, ViewShowType.PUSH, null, purpleJade);
  }

  /**
   * Reached by the event that the jade dialog emits on confirmation. exchangeNum counts the orange
   * jade wanted, not the purple jade paid; the outcome is handled in _onExchangeJade.
   */
  private _exchangeJade({ exchangeNum }: { exchangeNum: number }): void {
    ask(Protocol.C_2_S_EXCHANGE_JADE_ORANGE, { exchangeNum }, Protocol.S_2_C_EXCHANGE_JADE_ORANGE);
  }

  private _onExchangeJade({ exchangeNum }: Answers['S_2_C_EXCHANGE_JADE_ORANGE']): void {
    // Done ahead of the check, so that the labels match the account after a refusal too.
    this._showJades();
    if (exchangeNum < 1) {
      refuse('superbusiness.purplelack');
      return;
    }
    praise(getText('superbusiness.get') + getText('superbusiness.exchangecount') + exchangeNum);
    pop(this._haveOrange.node);
  }

  /**
   * Reads the account, so it has to run after the new amounts have been stored there.
   */
  private _showJades(): void {
    const { purpleJade, orangeJade } = Account.get().role;
    countTo(this._havePurple, purpleJade);
    countTo(this._haveOrange, orangeJade);
  }
}

/**
 * Takes a text key, whereas praise takes finished text, because the good news is put together from
 * several parts.
 */
function refuse(key: string): void {
  const { Duration, ToastType, Position, ToastColor } = Toast;
  Toast.ShowText(getText(key), Duration.LONG, ToastType.MORE, Position.CENTER, ToastColor.RED);
}

function praise(text: string): void {
  const { Duration, ToastType, Position, ToastColor } = Toast;
  Toast.ShowText(text, Duration.LONG, ToastType.ONE, Position.CENTER, ToastColor.GREEN);
}
