/*
 * Lists the technologies that the server sends, shows the chosen one in detail and starts
 * contributions to it. A click, a new list and an answer to a contribution all pass through
 * _onTechIconClick, which marks the item and hands its technology to _showTechnology. The list,
 * the items and the details share the same technology objects, and contributions change them in
 * place, so comparing objects tells whether the same one is still shown. The bar only gets a
 * target there; update moves it frame by frame.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { CropsContiributeEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, instantiate, Label, Node, ProgressBar, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CropsTechnology } from '@/network/protocol/ProtocolCrops';
import { priceOfCorpsTech, TOP_CORPS_TECH } from '@/rules/corps';
import type { TechRow } from '@/static_data/TechJson';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { outOf } from '@/utils/outOf';
import { CropDetailView } from './CropDetailView';
import { CropTechItem } from './CropTechItem';

const INFO = 'centerPanel/content/technology_info';
const BUTTONS = 'centerPanel/content/bottomBar';
/** Time constant of the growing bar in seconds, and the difference at which it stops. */
const GROWTH = 0.12;
const STILL = 0.002;

/** Technologies of the corps, and the members' contributions to them. */
export class CropTechView extends UIView {
  _item = prefabRef();

  private _detailPanel = ref(CropDetailView, 'centerPanel/crop_detail_ui');
  private _grid = ref(Node, 'centerPanel/content/grid_layout/view/content');
  private _info = ref(Node, INFO);
  private _chosen = ref(CropTechItem, `${INFO}/crop_tech_item`);
  private _level = ref(Label, `${INFO}/levelBox/value`);
  private _demand = ref(Label, `${INFO}/demandBox/value`);
  private _bar = ref(ProgressBar, `${INFO}/progressBox/value`);
  private _progress = ref(Label, `${INFO}/progressBox/value/label`);
  private _description = ref(Label, `${INFO}/descBox/value`);
  private _silverBtn = ref(Node, `${BUTTONS}/coin_research_btn`);
  private _goldBtn = ref(Button, `${BUTTONS}/gold_research_btn`);
  private _defaultBtn = ref(Node, `${BUTTONS}/default_research_btn`);

  private _technologies: readonly CropsTechnology[] = [];
  private _items: CropTechItem[] = [];
  /**
   * Position in _items, not in _technologies: the two differ once a technology without a static
   * row has been skipped.
   */
  private _index = 0;
  private _technology: CropsTechnology | null = null;
  private _defaultId = 0;
  /** Value that the bar is growing to. */
  private _reached = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY, this._onLoadCropsTechnology);
    this.hear(Protocol.S_2_C_DEFAULT_CONTRIBUTE, this._onDefault);
    this.hear(Protocol.S_2_C_CONTRIBUTE, this._onContribute);
    this.on(EventEnum.SELF_CROPS_INFO_UPDATE, this._updateInfoPanel);
    // Hides the details and the contribution buttons until the first list arrives.
    this._showTechnology(null);
  }

  override onTabShown(): void {
    this._detailPanel.showOwn();
    // Asks again whenever the tab is shown. The answer rebuilds the items, and the choice survives
    // by its id.
    this._reqData();
  }

  private _updateInfoPanel(): void {
    this._detailPanel.updateData(corps().selfCropsInfo);
  }

  private _reqData(): void {
    this.watch(Protocol.C_2_S_PER_DAY_CONTRIBUTE, {});
    this.watch(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY, { crops_id: corps().cropsId });
  }

  // The technologies

  private _onLoadCropsTechnology(answer: Answers['S_2_C_LOAD_CROPS_TECHNOLOGY']): void {
    // The id must be read before the list is replaced, because the new answer brings new objects
    // and the old one would match none of them.
    const chosen = this._technology?.tech_id;
    this._defaultId = answer.default_tech_id;
    this._technologies = answer.crops_tech_list;
    this._grid.destroyChildren();
    this._items = [];
    for (const technology of this._technologies) {
      this._addItem(technology);
    }
    const index = this._items.findIndex(({ technologyInfo }) => technologyInfo?.tech_id === chosen);
    // A former choice that is missing, or no choice yet, gives -1 and so falls back to the first
    // item. With an empty list index 0 finds nothing, and the details are hidden.
    this._onTechIconClick(Math.max(0, index));
  }

  private _addItem(technology: CropsTechnology): void {
    const node = instantiate(this._item);
    const item = node.getComponent(CropTechItem);
    if (item) {
      item.technologyInfo = technology;
    }
    // The row can be looked up only after technologyInfo is set. An item without one is destroyed
    // before it gets an index, so the items in _items have a name, a price and a description to
    // show.
    if (!item?.technologyCfgInfo) {
      node.destroy();
      return;
    }
    // push returns the new length, so one less is the item's own index. Of three technologies
    // whose second has no row, the others get 0 and 1.
    const index = this._items.push(item) - 1;
    item.hideBorder();
    node.on('click', () => this._onTechIconClick(index), this);
    this._grid.addChild(node);
  }

  /**
   * Serves to redraw as well: _onContribute calls it with the current index to show changed
   * values.
   */
  private _onTechIconClick(index: number): void {
    this._index = index;
    for (const item of this._items) {
      item.hideBorder();
    }
    const item = this._items[index];
    item?.showBorder();
    this._showTechnology(item?.technologyInfo ?? null, item?.technologyCfgInfo);
  }

  private _showTechnology(technology: CropsTechnology | null, row: TechRow | null = null): void {
    // The contribution buttons act on this field and do nothing while it is null.
    this._technology = technology;
    this._info.active = technology !== null;
    if (technology && row) {
      this._setTechDetailInfo(technology, row);
    } else {
      this._showButtons(false);
    }
  }

  private _setTechDetailInfo(technology: CropsTechnology, row: TechRow): void {
    const { tech_level: level, cost_plan: progress } = technology;
    // Must be compared before the assignment below makes both equal. The same object means that
    // only its values changed, so the bar may grow; another technology, or a reloaded list, makes
    // it jump.
    const isSame = this._chosen.technologyInfo === technology;
    const price = priceOfCorpsTech(row.Cost[0].increase, level);
    this._chosen.technologyInfo = technology;
    this._level.text = levelText(level);
    // The text names the level being worked for: at level 4 it contains 5. A complete technology
    // has no next level and gets a text of its own.
    this._demand.text = isComplete(technology)
      ? getText('bug.other1')
      : getText('dialog.cg.text17') + (level + 1) + getText('dialog.cg.text18');
    this._progress.text = outOf(progress, price);
    this._description.text = row.desc;
    // A price of 0 leaves the bar empty instead of dividing by zero. Progress 30 at a price of 120
    // fills it to 0.25.
    this._fillBar(price > 0 ? progress / price : 0, isSame);
    this._updateUI(technology);
  }

  /** Fills the bar, after a contribution with an animation. */
  private _fillBar(progress: number, isGrowing: boolean): void {
    this._reached = progress;
    // The bar never shrinks gradually: after a new level it may have to go from 0.9 to 0.1, and
    // then it is set at once. Otherwise only the target changes, and update closes the gap.
    if (!isGrowing || progress < this._bar.progress) {
      this._bar.progress = progress;
    }
  }

  override update(seconds: number): void {
    super.update(seconds);
    const missing = this._reached - this._bar.progress;
    if (missing > 0) {
      // Each frame covers a share of the remaining gap: with 0.5 missing, a frame of 0.03 s covers
      // a quarter of it, 0.125. The cap of 1 keeps a long frame from overshooting, and the last
      // small rest is taken in one step because shares alone would approach the target without an
      // end.
      this._bar.progress =
        missing < STILL
          ? this._reached
          : this._bar.progress + missing * Math.min(1, seconds / GROWTH);
    }
  }

  private _updateUI(technology: CropsTechnology): void {
    this._showButtons(!isComplete(technology));
    this._goldBtn.interactable = Account.get().role.isVip;
    // Builds on the state that _showButtons has just set, so the order matters: the button stays
    // hidden for a complete technology, and is also hidden for the one that is already the
    // default.
    this._defaultBtn.active &&= technology.tech_id !== this._defaultId;
  }

  private _showButtons(areShown: boolean): void {
    for (const button of [this._silverBtn, this._goldBtn.node, this._defaultBtn]) {
      button.active = areShown;
    }
  }

  // Contributions

  _onGoldBtn(): void {
    if (Account.get().role.vipLevel < 1) {
      inform('tower.smelt.notice12');
    } else {
      this._open(CropsContiributeEnum.GOLD);
    }
  }

  onSilverBtn(): void {
    this._open(CropsContiributeEnum.MONEY);
  }

  private _open(kind: CropsContiributeEnum): void {
    if (this._technology) {
      UIManager.instance.open(ViewModule.CROPS_CONTRIBUTE_VIEW, kind, this._technology);
    }
  }

  onDefaultBtn(): void {
    if (this._technology) {
      const { tech_id } = this._technology;
      // Nothing changes on the click itself; _onDefault stores the id from the answer and then
      // updates the buttons.
      ask(Protocol.C_2_S_DEFAULT_CONTRIBUTE, { tech_id }, Protocol.S_2_C_DEFAULT_CONTRIBUTE);
    }
  }

  private _onDefault({ tech_id }: Answers['S_2_C_DEFAULT_CONTRIBUTE']): void {
    this._defaultId = tech_id;
    if (this._technology) {
      this._updateUI(this._technology);
    }
  }

  private _onContribute(answer: Answers['S_2_C_CONTRIBUTE']): void {
    const technology = this._technologies.find(({ tech_id }) => tech_id === answer.tech_id);
    if (!technology) {
      return;
    }
    // Needs the old level, so it comes before the values are overwritten. The answer holds the new
    // totals, which replace the old ones rather than being added.
    const hasRisen = answer.tech_level > technology.tech_level;
    technology.tech_level = answer.tech_level;
    technology.cost_plan = answer.contribute_cost;
    this._onTechIconClick(this._index);
    if (hasRisen) {
      // A technology without a static row has no item, and its name is then left empty in the
      // message.
      const item = this._items.find(({ technologyInfo }) => technologyInfo === technology);
      inform('dialog.cg.techup', item?.technologyCfgInfo?.name ?? '', answer.tech_level);
      corps().requestMyCropsInfo();
      // The effect belongs to the details, so it plays only if the risen technology is the one
      // shown there and the page is visible.
      if (technology === this._technology && this.node.activeInScene) {
        shine(this._chosen.node);
      }
    }
  }
}

const corps = () => Account.get().role.crops;

const isComplete = ({ tech_level }: CropsTechnology) => tech_level >= TOP_CORPS_TECH;
