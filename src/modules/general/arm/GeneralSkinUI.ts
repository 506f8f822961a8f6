/*
 * Shows the skins that a general's soldiers can wear and lets the player put them on or take them
 * off. One answer brings the owned skins and another the worn ones; nothing is drawn until the
 * worn ones are known, and then the groups are filled over several frames. Choosing an entry fills
 * the description and the button. The button's request comes back as an update, which changes the
 * shared set of worn skins first and then the marks, the button and the figure.
 */
import { EventCenter } from '@/cache/EventCenter';
import { showGeneral } from '@/cache/general/showGeneral';
import { ask } from '@/core/common/ask';
import { keepRows } from '@/core/common/keepRows';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { GeneralData } from '@/static_data/GeneralData';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { GeneralSkinGroupItem } from './GeneralSkinGroupItem';
import { GeneralSkinItem, type SoldierSkin } from './GeneralSkinItem';
import { showRates } from './rates';
import { SoldierFigure } from './SoldierFigure';

/**
 * The b_action of an update that puts a skin on; other values take one off.
 */
const WORN = 1;
const COLUMNS = { number: 'value', grade: 'score' } as const;

/** The skins that the soldiers of a general own and can wear. */
export class GeneralSkinUI extends UIView {
  _groupPrefab = prefabRef();

  private _listSv = ref(ScrollView, 'root/listSv');
  private _activeBtn = ref(Node, 'root/activeBtn');
  private _activeLb = ref(Label, 'root/activeBtn/Label');
  private _missing = ref(Node, 'root/missing');
  private _figure = ref(SoldierFigure, 'root/figure');
  private _name = ref(Label, 'root/name');
  private _desc = ref(Label, 'root/desc');
  private _infoNode = ref(Node, 'root/infoNode');

  private _generalData = new GeneralData();
  /** Skins by the soldiers whom they dress. */
  private readonly _skinSoldierMap = new Map<number, Map<number, SoldierSkin>>();
  /** Worn skins; all entries share this set. */
  private readonly _activeSkinsMap = new Set<number>();
  /**
   * Until the first answer about worn skins, the owned ones are stored without being drawn, as
   * their worn marks could not be set.
   */
  private _isWornKnown = false;
  /** Number of times that the list has been drawn. */
  private _drawings = 0;
  private _selectedItemCom: GeneralSkinItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, this._onOwned);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, this._onWorn);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, this._onUpdate);
    this.on(EventEnum.GENERAL_SELECT_ARMY_SKIN_ITEM_EVENT, this._onSelect);
  }

  override init(general: GeneralData): void {
    this.updatePanelData(general);
  }

  updatePanelData(general: GeneralData): void {
    this._generalData = general;
    // Until an entry is chosen, the description is that of the soldiers who fight for the general.
    this._describe(StaticData.instance.soldier.getSoldierById(general.battle_soldier_id));
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, {
      general_id: general.id,
    });
  }

  // The list

  private _onOwned(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO']): void {
    const owned = new Set(answer.skins);
    const { soldier } = StaticData.instance;
    const { soldier_id_1, soldier_id_2 } = this._generalData;
    this._skinSoldierMap.clear();
    for (const id of [soldier_id_1, soldier_id_2]) {
      // Skins are looked up by type but grouped by connectSoldier, so one type can fill several
      // groups. If both kinds share a type, the second pass only writes the same entries again.
      const skins = soldier.skinsMap.get(soldier.getSoldierById(id)?.type ?? 0);
      for (const [ident, row] of skins ?? []) {
        const group = this._skinSoldierMap.get(row.connectSoldier) ?? new Map();
        this._skinSoldierMap.set(row.connectSoldier, group);
        // The row is copied, so that is_got does not get into the static data, which other screens
        // read too.
        group.set(ident, { ...row, is_got: owned.has(ident) });
      }
    }
    if (this._isWornKnown) {
      this._drawList();
    }
  }

  private _onWorn(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO']): void {
    this._isWornKnown = true;
    // The answer is the full list: a skin that it does not name no longer counts as worn.
    this._activeSkinsMap.clear();
    for (const skin of answer.skins) {
      this._activeSkinsMap.add(skin);
    }
    this._drawList();
  }

  /** A group every second frame, so that no frame has much to do. */
  private _drawList(): void {
    const groups = [...this._skinSoldierMap.keys()];
    const groupOf = keepRows(
      this._listSv.content,
      this._groupPrefab,
      GeneralSkinGroupItem,
      groups,
      (soldierId) => soldierId,
    );
    // Each drawing takes a number. Callbacks left over from an earlier one find that it has moved
    // on and do nothing, so two answers in quick succession do not fill the groups twice.
    const drawing = ++this._drawings;
    for (const [index, soldierId] of groups.entries()) {
      // Groups 0, 1 and 2 are filled in frames 1, 3 and 5.
      this.inFrame(1 + 2 * index, () => {
        // The map is read when the frame comes, since it may have been rebuilt after the drawing
        // was planned.
        const skins = this._skinSoldierMap.get(soldierId);
        if (drawing === this._drawings && skins) {
          groupOf(soldierId).initItem(skins, soldierId, this._activeSkinsMap);
          // The chosen entry may stand in this group and have just received new data, on which the
          // button depends.
          this._showButton();
        }
      });
    }
  }

  // The chosen one

  private _onSelect(item: GeneralSkinItem): void {
    if (item !== this._selectedItemCom) {
      // The new entry marked itself before it sent the event, so only the former one has to lose
      // its mark.
      this._selectedItemCom?.selectStatus(false);
      this._selectedItemCom = item;
      this._describe(item.itemData);
      this._showButton();
    }
  }

  private _describe(soldier: SoldierRow | null): void {
    this._figure.show(soldier);
    this._name.text = soldier?.name ?? '';
    this._desc.text = soldier?.Content[0]?.content ?? '';
    showRates(this._infoNode, soldier, COLUMNS);
  }

  /**
   * The note about a missing skin and the button exclude each other. For an owned skin the text
   * depends on whether it is worn.
   */
  private _showButton(): void {
    const skin = this._selectedItemCom?.itemData;
    if (skin) {
      this._missing.active = !skin.is_got;
      this._activeBtn.active = skin.is_got;
      const isWorn = this._activeSkinsMap.has(skin.ident);
      this._activeLb.text = getText(isWorn ? 'skin.text8' : 'skin.text7');
    }
  }

  // Putting on and taking off

  _activeClickEvent(): void {
    const skin_id = this._selectedItemCom?.itemData?.ident;
    if (!skin_id) {
      return;
    }
    const { id: general_id } = this._generalData;
    // One button serves both ways: a worn skin is cancelled, another one is activated, and the
    // same update answers both.
    const request = this._activeSkinsMap.has(skin_id)
      ? Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL
      : Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION;
    ask(request, { general_id, skin_id }, Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE);
  }

  /** The model has changed the general's soldiers. */
  private _onUpdate(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE']): void {
    const { general_id, skin_id, origin_skin_id, b_action } = answer;
    if (general_id !== this._generalData.id) {
      return;
    }
    if (b_action === WORN) {
      this._putOn(skin_id, origin_skin_id);
    } else {
      // An update that takes a skin off names it in origin_skin_id.
      this._setWorn(origin_skin_id, false);
    }
    // Has to follow the change of the set, from which the button takes its text.
    this._showButton();
    showGeneral(this._generalData);
    EventCenter.instance.emit(EventEnum.GENERAL_SOLDIER_SKIN_SEL_OR_UNSEL);
  }

  /** Soldiers wear one skin at a time: another one of theirs comes off. */
  private _putOn(skinId: number, before: number): void {
    const { soldier } = StaticData.instance;
    const plain = soldier.getSoldierById(skinId)?.connectSoldier ?? 0;
    // The former skin comes off only if it dresses the same soldier as the new one, so a skin of
    // the general's other kind stays on. A former id of 0 means that there is nothing to take off.
    if (before && soldier.getSoldierById(before)?.connectSoldier === plain) {
      this._setWorn(before, false);
    }
    this._setWorn(skinId, true);
    // The figure shows the chosen skin, so the effect plays only if that is the one just put on.
    if (this._selectedItemCom?.itemData?.ident === skinId) {
      this._figure.present('26-Adorn');
    }
  }

  /** The player may have chosen another entry meanwhile. */
  private _setWorn(skinId: number, isWorn: boolean): void {
    if (isWorn) {
      this._activeSkinsMap.add(skinId);
    } else {
      this._activeSkinsMap.delete(skinId);
    }
    // An entry that is not drawn yet is simply not found. It takes its mark from the set when
    // initItem fills it.
    const items = this._listSv.node.getComponentsInChildren(GeneralSkinItem);
    items.find(({ itemData }) => itemData?.ident === skinId)?.activeStatus(isWorn);
  }
}
