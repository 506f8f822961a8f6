/*
 * Runs the feast tab. A choice in the strip of generals sets the guest's picture and name, then
 * the board that fits his army level, then the stocks. Feast info from the server is written to
 * the roster first, and the board is drawn from there. `_shownLevel` changes only when
 * `_showStage` draws, so after a feast it still holds the former level, and comparing the two
 * reveals a rise.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { FEAST_TYPE_2_LVL } from '@/rules/feast';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { QUALITY_INK } from '@/theme';
import { addPanel } from '../com/addPanel';
import { FeastGuest } from './FeastGuest';
import { OrdinaryFeast } from './OrdinaryFeast';
import { SeniorFeast } from './SeniorFeast';

/** The tab of the feasts, which raise a general's army level: with food at first, later with treasures. */
export class GeneralFeastUI extends UIView {
  _prefabGeneralList = prefabRef();

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _guest = ref(FeastGuest, 'feastNode/headNode1/iconSp');
  private _name = ref(Label, 'feastNode/name');
  private _ordinary = ref(OrdinaryFeast, 'feastNode/feastNode1');
  private _senior = ref(SeniorFeast, 'feastNode/feastNode2');

  private _generalData: GeneralData | null = null;
  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_FEAST;
  /** The army level that the boards show. */
  private _shownLevel = 0;

  override start(): void {
    super.start();
    // Heard under this tab's module type, the same one that is passed to the strip below.
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, this._moduleType);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._showLook);
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, this._showStocks);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showStocks);
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, this._showStocks);
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, this._onFeastInfo);
    this.hear(Protocol.S_2_C_REWARD_GENERAL, this._onFeast);
    // The strip comes last: it chooses a general, and the others must hear it.
    addPanel(this._prefabGeneralList, this._nodeGeneralList, this._moduleType);
  }

  /** Generals eat on other tabs, too. */
  override onTabShown(): void {
    this._showStocks();
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    const general = select_node.general_data;
    this._generalData = general;
    if (!general) {
      return;
    }
    this._showLook();
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[general.general_json?.qualityType ?? 0];
    this._showStage();
    this._showStocks();
  }

  private _showLook(): void {
    if (this._generalData) {
      this._guest.show(this._generalData.generalIconFile);
    }
  }

  /** The chosen general, unless he has left. */
  private get _general(): GeneralData | null {
    // Looked up anew at each use, because `_generalData` may hold someone who is no longer in the
    // roster.
    const { general } = Account.get().role;
    return general.getGeneralById(this._generalData?.id ?? 0) ?? null;
  }

  /**
   * Goes by the level on show, not by the general's own, so that a celebration plays on the board
   * the player is looking at.
   */
  private get _stage(): OrdinaryFeast | SeniorFeast {
    return this._shownLevel < FEAST_TYPE_2_LVL ? this._ordinary : this._senior;
  }

  private _showStage(): void {
    const general = this._general;
    if (!general) {
      return;
    }
    // Must come before `_stage` is read, which would otherwise pick the board for the former
    // level.
    this._shownLevel = general.countrol_level;
    this._ordinary.node.active = this._stage === this._ordinary;
    this._senior.node.active = this._stage === this._senior;
    this._stage.show(general);
  }

  private _showStocks(): void {
    this._stage.showStocks();
  }

  private _onFeastInfo(answer: Answers['S_2_C_LOAD_REWARD_GENERAL_INFO']): void {
    const { general_id, lvl, current_exp } = answer;
    const { general: roster } = Account.get().role;
    // Done for whichever general the answer names; only the drawing below is limited to the chosen
    // one.
    roster.amendGeneralData(general_id, lvl, 'countrol_level');
    roster.amendGeneralData(general_id, { lvl, exp: current_exp }, 'feast_data');
    if (general_id === this._general?.id) {
      this._showStage();
      this._showStocks();
    }
  }

  /** The roster knows the new level already. */
  private _onFeast({ general_id }: Answers['S_2_C_REWARD_GENERAL']): void {
    const general = this._general;
    // A feast that adds experience without a new level redraws the board but is not celebrated.
    if (general?.id === general_id && general.countrol_level > this._shownLevel) {
      this._stage.celebrate(this._guest.mouth);
      this._guest.toast();
    }
    // Comes after the celebration, since it takes over the new level and may swap the boards: the
    // feast that reaches `FEAST_TYPE_2_LVL` is still celebrated on the ordinary one.
    this._showStage();
    this._showStocks();
  }
}
