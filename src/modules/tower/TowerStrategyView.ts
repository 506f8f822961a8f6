/*
 * Asks the server who has beaten a floor and lists the answers. The owner sets layerID; _ask then
 * writes the title and sends floor and country, and the answer rebuilds the list. A request goes
 * out at the start, at a change of country and when the view is enabled again for another floor.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';

/** Victories of other players over a floor, by country; a tap opens the report. */
export class TowerStrategyView extends View {
  _guideItem = prefabRef();

  private _title = ref(Label, 'box_bg/name');
  private _list = ref(Node, 'box_bg/strategy_list/view/content');
  private _nobody = ref(Node, 'box_bg/nobody');

  private _countryId = 1;
  private _layerID = 0;
  /** The floor whose entries are shown. */
  private _shownID = 0;

  /**
   * Only stores the floor. A view that is already visible keeps its entries until the country is
   * changed or it is enabled again.
   */
  set layerID(floor: number) {
    this._layerID = floor;
  }

  override start(): void {
    this.hear(Protocol.S_2_C_TOWER_NPC_GUIDE, this._onTowerNpcGuide);
    this._ask();
  }

  /** Shown again for another floor, it tells of that one. */
  override onEnable(): void {
    super.onEnable();
    // At the first enabling, which comes before start, _shownID is still 0; that request is left
    // to start, where the listener is registered first.
    if (this._shownID > 0 && this._shownID !== this._layerID) {
      this._ask();
    }
  }

  private _ask(): void {
    const { _layerID: layerId, _countryId: country_id } = this;
    const floor = `${getText('tower.str1')}${layerId}${getText('tower.str2')}`;
    // Noted when asking, so that opening the view again for the same floor sends nothing.
    this._shownID = layerId;
    this._title.text = `${getText('lk.gl')}(${floor})`;
    this.watch(Protocol.C_2_S_TOWER_NPC_GUIDE, { layerId, country_id });
  }

  countryToggle(_event: unknown, country: string): void {
    this._countryId = Number(country);
    this._ask();
  }

  closeMySelf(): void {
    // The view is hidden, not destroyed, so floor, country and entries are kept for the next time.
    this.node.active = false;
  }

  private _onTowerNpcGuide(answer: Answers['S_2_C_TOWER_NPC_GUIDE']): void {
    this._initList(answer.InstanceNpcGuide);
  }

  private _initList(guides: Answers['S_2_C_TOWER_NPC_GUIDE']['InstanceNpcGuide']): void {
    this._nobody.active = guides.length === 0;
    this._list.destroyChildren();
    for (const { attacker_name, lvl, battler_report_id } of guides) {
      const item = instantiate(this._guideItem);
      item.name = battler_report_id;
      writeText(item, 'name', attacker_name);
      writeText(item, 'lvl', ` lv${lvl}`);
      item.on('click', () => this._onGuideItemClick(battler_report_id));
      this._list.addChild(item);
    }
  }

  private _onGuideItemClick(reportId: string): void {
    Account.get().role.battle.showBattle(reportId);
  }
}
