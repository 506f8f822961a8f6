/*
 * Lists the player's drawings and pieces, shows the selected entry beside the list and lets the
 * player compose, decompose or sell. One request brings the materials in batches, which gather in
 * a coming shelf until the end message swaps it in and rebuilds the list. The rebuild selects an
 * item, whose event leads through _selectWeapon to _updateRightUI. The shelf is not changed by the
 * player's actions: a successful answer leads to a new request for the whole list.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { EX_WEAPON_DRAWING_TYPE } from '@/core/enum/ExclusiveWeaponEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, RichText, ref, refs, Sprite } from '@/engine';
import { GeneralWeaponUI } from '@/modules/general/weapon/GeneralWeaponUI';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DEBRIS_ALL_COUNT, STONES_FOR_PIECE } from '@/rules/exclusiveWeapons';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import type { WeaponDrawingRow } from '@/static_data/ExclusiveWeaponDrawingJson';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { warnOf } from '@/utils/warn';
import { type DrawingEntry, DrawingShelf } from './DrawingShelf';
import { DrawingSlot } from './DrawingSlot';
import { EquipmentWeaponIconItem } from './EquipmentWeaponIconItem';
import { joinPieces } from './joinPieces';

const { COMMON, COMMON_PAPER } = EX_WEAPON_DRAWING_TYPE;
const PURPLE = '#c612dc';
const GOLD = '#fed542';
/** Number of visible entries. */
const IN_VIEW = 15;

/** The workshop in which drawings of exclusive weapons are put together from their pieces. */
export class EquipmentWeaponUI extends UIView {
  /** Over the drawing, one for each corner whose piece is missing. */
  _corners = refs(Sprite);
  /**
   * Shares its index with _corners: both count the corners of the drawing from 0.
   */
  _slots = refs(DrawingSlot);

  private _list = ref(SuperScrollView, 'listNode/svList');
  private _none = ref(Node, 'listNode/none');
  private _weaponNode = ref(Node, 'weaponNode');
  private _gotNum = ref(Label, 'weaponNode/gotNum');
  private _sheet = ref(Node, 'weaponNode/spNode');
  private _picture = ref(Sprite, 'weaponNode/spNode/sp');
  private _debrisNode = ref(Node, 'weaponNode/spNode/debrisNode');
  private _name = ref(RichText, 'weaponNode/middleNode/nameSp/rt');
  private _jumpBtn = ref(Node, 'weaponNode/middleNode/jumpBtn');
  private _bottomNode = ref(Node, 'weaponNode/bottomNode');
  private _cost = ref(RichText, 'weaponNode/bottomNode/rt');
  private _composeBtn = ref(Button, 'weaponNode/bottomNode/composeBtn');
  private _wholeNode = ref(Node, 'weaponNode/wholeNode');
  private _stockNode = ref(Node, 'weaponNode/stockNode');

  private _shelf = new DrawingShelf();
  /** Fills while the server tells what there is. */
  private _comingShelf: DrawingShelf | null = null;
  private _stoneNum = 0;
  private _selectCom: EquipmentWeaponIconItem | null = null;
  /** Type of the entry that is selected after the list has been rebuilt. */
  private _wantedType = 0;
  /** Number of corners with a piece. */
  private _hadDebrisTypeCount = 0;
  /** The player has gone to look for pieces, and may come back with some. */
  private _isSearching = false;

  override start(): void {
    super.start();
    this._weaponNode.active = false;
    this._none.active = false;
    this.on(EventEnum.EQUIP_WEAPON_SELECTED, this._selectWeapon);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, this._onMaterials);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, this._onMaterialsEnd);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE, this._onCompose);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE, this._onDecompose);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL, this._onSell);
    this.on(EventEnum.ROLE_LOAD, this._requestAllData);
    // Comes after the handlers are in place, so that the answer finds them.
    this._requestAllData();
  }

  /** A list made anew would lose the common pieces that the player has laid on the drawing. */
  override onRestart(): void {
    if (this._isSearching && !this._hasPreview) {
      this._requestAllData();
    }
  }

  /**
   * A common piece laid on the drawing raises the count but does not enter the entry's debris.
   * With two pieces of its own and one laid on, 3 > 2 tells that there is a preview.
   */
  private get _hasPreview(): boolean {
    return this._hadDebrisTypeCount > (this._selectCom?.itemData?.debris?.size ?? 0);
  }

  // The list

  private _requestAllData(): void {
    // Drops a half-filled shelf, so that its materials do not mix with those of the new answer.
    this._comingShelf = null;
    Connection.get().send(Protocol.C_2_S_EXCLUSIVE_WEAPON_MATERIAL);
  }

  private _onMaterials({ objects }: Answers['S_2_C_EXCLUSIVE_WEAPON_RESOURCES']): void {
    // Other screens ask for the list as well: each one begins anew.
    this._comingShelf ??= new DrawingShelf();
    for (const material of objects) {
      this._comingShelf.add(material);
    }
  }

  private _onMaterialsEnd({ stone }: Answers['S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END']): void {
    this._stoneNum = stone;
    // An end without any batch before it means that the player has nothing, which gives an empty
    // shelf.
    this._shelf = this._comingShelf ?? new DrawingShelf();
    this._comingShelf = null;
    const { entries } = this._shelf;
    const chosen = entries.find(({ type }) => type === this._wantedType) ?? entries[0];
    // Has to be read before the selection is cleared and the rows are rearranged, as it depends on
    // both.
    const placeBefore = this._placeOfChosen;
    // An item that keeps its mark would not emit when it is chosen again, and the right side would
    // go on showing the old numbers.
    if (this._selectCom?.isValid) {
      this._selectCom.selectStatus(false);
    }
    // Without this, _selectWeapon would take the same type for no change and return before
    // redrawing.
    this._selectCom = null;
    this._none.active = entries.length === 0;
    this._weaponNode.active = entries.length > 0;
    const { content, pfItemTemplate } = this._list;
    const typeOf = ({ type }: DrawingEntry) => type;
    const itemOf = keepRows(content, pfItemTemplate, EquipmentWeaponIconItem, entries, typeOf);
    // For the chosen entry initItem emits the selection, so _selectCom is filled again from in
    // here.
    const show = (entry: DrawingEntry) => {
      const item = itemOf(entry);
      item.node.name = `listItem${entries.indexOf(entry)}`;
      item.initItem(entry, entry === chosen);
    };
    fillInTurns(this, entries, IN_VIEW, show, () => {
      this._list.improveDC();
      // What has just been composed lies elsewhere.
      if (this._placeOfChosen !== placeBefore) {
        this._list.scrollToIndex(this._placeOfChosen);
      }
    });
  }

  private get _placeOfChosen(): number {
    const { _list: list, _selectCom: chosen } = this;
    // No item, or one that is no longer valid, counts as place 0, the top of the list.
    return (chosen?.isValid && list.content?.children.indexOf(chosen.node)) || 0;
  }

  private _selectWeapon(item: EquipmentWeaponIconItem): void {
    const former = this._selectCom;
    if (former && (!former.itemData || former.itemData.type === item.itemData?.type)) {
      return;
    }
    former?.selectStatus(false);
    this._selectCom = item;
    // The type outlives the item: after the next rebuild the same entry is found again by it.
    this._wantedType = item.itemData?.type ?? 0;
    this._updateRightUI();
  }

  // The drawing

  /** The row of the whole drawing, also while only pieces of it are shown. */
  private get _drawing(): WeaponDrawingRow | null {
    // DrawingShelf keeps the pieces of drawing 1200, say, under type 1201, so weaponId goes first.
    // With nothing selected, 0 is looked up.
    const { weaponId, type = 0 } = this._selectCom?.itemData ?? {};
    return StaticData.instance.exclusiveWeaponDrawing.getItemById(weaponId ?? type);
  }

  private get _weapon(): ExclusiveWeaponData | undefined {
    return StaticData.instance.exclusiveWeapon.dataMap.get(this._drawing?.ident ?? 0);
  }

  /** Folder below `VexaPath.IMAGES_UI` with the pictures of the weapon and its missing corners. */
  private get _pictures(): string {
    // Three digits in any case: 7 gives "007", 1012 gives "012", and no weapon gives "000".
    const number = String(this._weapon?.ident ?? 0)
      .padStart(3, '0')
      .slice(-3);
    return VexaPath.EXCLUSIVE_WEAPON_SP + number;
  }

  private _updateRightUI(): void {
    const entry = this._selectCom?.itemData;
    if (!entry) {
      return;
    }
    // _updateDebrisNode counts up from here, so a count left from the former entry would enable
    // composing too early.
    this._hadDebrisTypeCount = 0;
    // Three kinds of entry share this side: pieces show corners and cost, the COMMON entry shows
    // the stock, and any other whole drawing shows its own node with the jump button.
    const hasPieces = entry.debris !== undefined;
    const isWhole = !hasPieces && entry.type !== COMMON;
    this._bottomNode.active = hasPieces;
    this._debrisNode.active = hasPieces;
    this._gotNum.node.active = !hasPieces;
    this._wholeNode.active = isWhole;
    this._jumpBtn.active = isWhole;
    this._stockNode.active = entry.type === COMMON;
    this._showStock();
    if (hasPieces) {
      this._updateDebrisNode();
    }
    this._updateWeaponSp();
    // Follows the corners, because it prints their count and sets the compose button by it.
    this._updateWeaponName();
  }

  /** The pieces that can stand in for others, and the stones that a drawing takes. */
  private _showStock(): void {
    // The keys fit commonPieceAt, which also counts corners from 0, the left top one. A piece that
    // the player lacks shows 0.
    for (const corner of this._corners.keys()) {
      writeText(this._stockNode, `piece${corner}/num`, this._shelf.commonPieceAt(corner)?.num ?? 0);
    }
    writeText(this._stockNode, 'stone/num', inShort(this._stoneNum));
  }

  private _updateWeaponSp(): void {
    showAsyncImage(this._picture, `${VexaPath.IMAGES_UI}${this._pictures}/0`);
    this._gotNum.text = getText('exWeapon.text56') + (this._selectCom?.itemData?.num ?? 0);
  }

  private _updateWeaponName(): void {
    const row = this._drawing;
    let text = `<color = #ffffcc>${row?.name ?? ''}</c>`;
    if (row?.type !== COMMON) {
      text += `<color = ${PURPLE}>(${this._selectCom?.generalName ?? ''})</c>`;
    }
    // Count and compose button are refreshed together, so _changeToComDebris has to call only this
    // method after it has filled a corner.
    if (this._selectCom?.itemData?.debris) {
      text += ` <color = #ff0000>${outOf(this._hadDebrisTypeCount, DEBRIS_ALL_COUNT)}</c>`;
      this._updateComposeBtnStatus();
    }
    this._name.text = text;
  }

  private _updateComposeBtnStatus(): void {
    // Exactly the cost is enough. Corners filled with common pieces count like those with the
    // drawing's own.
    const isPaid = this._stoneNum >= (this._drawing?.needCost ?? 0);
    this._composeBtn.interactable = isPaid && this._hadDebrisTypeCount >= DEBRIS_ALL_COUNT;
  }

  private _updateDebrisNode(): void {
    const { debris, type } = this._selectCom?.itemData ?? {};
    const row = this._drawing;
    const cost = row?.needCost ?? 0;
    const color = this._stoneNum >= cost ? '66ff33' : 'ff667c';
    const title = getText('dialog.intensify.text25') + getText('exWeapon.text24');
    this._cost.text = `${title}\n<color = #${color}>${inShort(this._stoneNum)}</c>/${cost}`;
    const icon = withoutExtension(row?.icon ?? '');
    this._slots.forEach((slot, corner) => {
      const piece = debris?.get(this._pieceAt(corner));
      // The cover also serves as the mark of a missing piece: _changeToComDebris fills a corner
      // only while its cover is active.
      this._corners[corner].node.active = !piece;
      if (piece) {
        this._hadDebrisTypeCount++;
        // Pictures count corners from 1: corner 0 shows "_01", and its cover is picture 1, since
        // picture 0 is the weapon itself. Pieces of the COMMON_PAPER entry get no sell button.
        slot.showPiece(`${icon}_0${corner + 1}`, piece.num, type !== COMMON_PAPER);
      } else {
        const cover = `${VexaPath.IMAGES_UI}${this._pictures}/${corner + 1}`;
        showAsyncImage(this._corners[corner], cover);
        slot.showEmpty(`${icon}_01_1`);
      }
    });
  }

  /** The row of the piece in a corner of the drawing. */
  private _pieceAt(corner: number): number {
    // The row lists its pieces separated by commas, in the order of the corners: in
    // "1201,1202,1203,1204" corner 2 gives 1203. A missing row or place gives 0.
    return Number(this._drawing?.needDrawing?.split(',')[corner] ?? 0);
  }

  /** A look at the weapon that the drawing leads to, as far as its general has brought it. */
  onWeapon(): void {
    // Rank and level are set below, so this works on a copy and leaves the shared static data as
    // it is. A general without an entry in the map gives 0 for both.
    const weapon = this._weapon?.copy();
    if (weapon) {
      const { exclusiveWeaponMap } = Account.get().role.exclusiveWeapon;
      const { ex_rank = 0, ex_level = 0 } = exclusiveWeaponMap.get(weapon.generalId) ?? {};
      weapon.currentRank = ex_rank;
      weapon.currentLevel = ex_level;
      UIManager.instance.open(ViewModule.GENERAL_EX_WEAPON_VIEW, weapon);
    }
  }

  /** Opens the hall in which the weapon is made. */
  onJump(): void {
    // Handed over through a static field, which is set before the hall is shown.
    GeneralWeaponUI.firstWeaponId = this._weapon?.ident ?? 0;
    UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON);
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON);
  }

  // Pieces

  /** Shows where pieces can be got. */
  _debrisRedirtClickEvent(): void {
    this._isSearching = true;
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, REWARD_GOODS_TYPE.EX_DRAWING);
  }

  onCommonPiece(_event: unknown, slot: string): void {
    const corner = Number(slot);
    const common = this._shelf.commonPieceAt(corner);
    // There is nothing to ask without a common piece for this corner, or where the drawing's own
    // piece already lies.
    if (!common || this._selectCom?.itemData?.debris?.has(this._pieceAt(corner))) {
      return;
    }
    const question =
      `${getText('exWeapon.text28')}<color = ${PURPLE}>${common.name}</c>` +
      `${getText('exWeapon.text29')}\n<color = #66ff33>${getText('exWeapon.text30')}</c>`;
    UIManager.instance.open(ViewModule.EQUIP_WEAPON_REPLACE, question, common.icon, () =>
      this._changeToComDebris(corner),
    );
  }

  /** Shows a common piece in a corner. The server uses it by itself during the composition. */
  private _changeToComDebris(corner: number): void {
    const common = this._shelf.commonPieceAt(corner);
    const cover = this._corners[corner].node;
    // The consent may come after the list has changed, so the piece is looked up again. A cover
    // that is already gone means a filled corner, which must not be counted twice.
    if (common && cover.active) {
      this._slots[corner].preview(common.icon, common.num);
      cover.active = false;
      this._hadDebrisTypeCount++;
      this._updateWeaponName();
    }
  }

  onSell(_event: unknown, slot: string): void {
    const piece = this._selectCom?.itemData?.debris?.get(this._pieceAt(Number(slot)));
    // The piece is tested first, so that the gate speaks up only when there is something to sell.
    if (piece && this._isOpen()) {
      UIManager.instance.open(ViewModule.EQUIP_WEAPON_DECOMPOSE, piece);
    }
  }

  /** The gate tells by itself what is missing. */
  private _isOpen(): boolean {
    return Account.get().role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON);
  }

  private _onSell({ ident, num }: Answers['S_2_C_EXCLUSIVE_WEAPON_SELL']): void {
    // A sale of 0 pieces brings no message, but the list is asked for again all the same.
    if (num > 0) {
      const name = StaticData.instance.exclusiveWeaponDrawing.getItemById(ident)?.name ?? '';
      const stones = num * STONES_FOR_PIECE;
      const text = getText('exWeapon.decompose.done', `${name}*${num}`, stones);
      informOf(text);
    }
    this._requestAllData();
  }

  // Whole drawings

  onCompose(): void {
    const row = this._drawing;
    if (!row || !this._isOpen()) {
      return;
    }
    const question =
      `${getText('exWeapon.text36')}<color = ${PURPLE}>${getText('exWeapon.text37')}</c>` +
      `${getText('exWeapon.text38')}<color = ${GOLD}>${row.name}</c>${getText('exWeapon.text39')}`;
    MessageBox.Show(question, '', () => {
      // The row was taken before the question, so a change of selection in the meantime does not
      // change what is composed. Its ident is the key by which _weapon finds the weapon, while
      // onDecompose sends the type of the entry.
      const targetObject = Number(row.ident);
      ask(
        Protocol.C_2_S_EXCLUSIVE_WEAPON_COMPOSE,
        { targetObject },
        Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE,
      );
    });
  }

  private _onCompose({ success, target }: Answers['S_2_C_EXCLUSIVE_WEAPON_COMPOSE']): void {
    // A failure only warns: the list and any pieces laid on the drawing stay as they are.
    if (success !== 1) {
      warnOf(getText('dialog.attStone.text3') + getText('lk.appiont.text5'));
      return;
    }
    joinPieces(this._slots, this._sheet);
    // Set before _congratulate asks for the list, so that the rebuild selects the finished drawing
    // and not the pieces it came from.
    this._wantedType = target;
    this._congratulate(target);
  }

  onDecompose(): void {
    const row = this._drawing;
    // Fixed before the question is asked, like the row, so both belong to the same entry.
    const targetObject = this._selectCom?.itemData?.type ?? 0;
    if (!row || !this._isOpen()) {
      return;
    }
    const question =
      `${getText('exWeapon.text31')}<color = ${GOLD}>${row.name}</c>${getText('exWeapon.text32')}` +
      `<color = ${PURPLE}>${getText('exWeapon.text33')}</c>*1`;
    MessageBox.Show(question, '', () => {
      ask(
        Protocol.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE,
        { targetObject },
        Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE,
      );
    });
  }

  private _onDecompose(answer: Answers['S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE']): void {
    if (answer.success === 1) {
      // _wantedType is left alone: the entry stays selected while drawings of its type remain, and
      // otherwise the first of the list takes its place.
      this._congratulate(answer.get_object);
    } else {
      warnOf(getText('exWeapon.text26') + getText('lk.appiont.text5'));
    }
  }

  /**
   * Ends both composing and decomposing. The list is asked for even if the drawing has no row, in
   * which case the name is empty.
   */
  private _congratulate(drawing: number): void {
    const name = StaticData.instance.exclusiveWeaponDrawing.getItemById(drawing)?.name ?? '';
    const text = markedText('bless.award.congra', name);
    informOf(text);
    this._requestAllData();
  }
}
