/*
 * Lets the player raise a general's top soldiers through two paid steps. The info answer yields
 * the candidates and how far each has come; drawing the list selects an entry, and its event loads
 * the chain of soldier ids that decides which step, costs and marks are shown. A confirmed step is
 * sent to the server, and its answer asks for the info again, so the screen redraws from the new
 * state. The chain, the position in it and the shown page belong together and are set anew with
 * each chain.
 */
import { showGeneral } from '@/cache/general/showGeneral';
import { ask } from '@/core/common/ask';
import { keepRows } from '@/core/common/keepRows';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Button, instantiate, Label, Node, prefabRef, ref, ScrollView, setGrey } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { GeneralData } from '@/static_data/GeneralData';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { GeneralArmyIntensifyCostItem } from './GeneralArmyIntensifyCostItem';
import { GeneralArmyIntensifyItem } from './GeneralArmyIntensifyItem';
import { ATTACK_RATES, DEFENCE_RATES } from './rates';
import { readPairs } from './readPairs';
import { SoldierFigure } from './SoldierFigure';
import { soldierNameColor } from './soldierNameColor';

/** Positions of the description above each of the three. */
const TIP_PLACES = [-60, 163, 392] as const;

/** Makes the best soldiers of a general still better: two steps for each kind, paid with materials. */
export class GeneralArmyIntensifyUI extends UIView {
  _itemPrefab = prefabRef();
  _costPrefab = prefabRef();

  private _listSv = ref(ScrollView, 'root/listNode/list');
  private _soldierNode0 = ref(Node, 'root/infoNode/nodeSoldier0');
  private _soldierNode1 = ref(Node, 'root/infoNode/nodeSoldier1');
  private _soldierNode2 = ref(Node, 'root/infoNode/nodeSoldier2');
  private _costPaper = ref(Node, 'root/infoNode/costPaper');
  private _costLayoutNode = ref(Node, 'root/infoNode/costLayout');
  private _rightArrowNode = ref(Node, 'root/rightArrow');
  private _intensifyBtn = ref(Button, 'root/intensifyBtn');
  private _lblTips = ref(Node, 'root/lblTips');
  private _spIntensifyOK = ref(Node, 'root/spIntensifyOK');
  private _spSoldierTips = ref(Node, 'root/spSoldierTips');

  /**
   * Holds an empty record until init hands over the general. The request in start sends his id, so
   * init has to come first.
   */
  private _generalData = new GeneralData();
  /** The chosen soldiers and what they become, from the first step on. */
  private _correlationIds: readonly number[] = [];
  /** Number of upgrades. */
  private _soldierIndex = 0;
  /** The step that is shown: 1 or 2. */
  private _pageIndex = 0;
  /**
   * Kept over redraws of the list, so that a new info answer selects the same entry again.
   */
  private _selectedItemCom: GeneralArmyIntensifyItem | null = null;
  /**
   * Cost nodes that were taken out of the layout and wait for reuse. They have no parent
   * meanwhile, so onDestroy has to destroy them itself.
   */
  private readonly _costNodePool: Node[] = [];

  override init(general: GeneralData): void {
    this._generalData = general;
  }

  override start(): void {
    super.start();
    this._spSoldierTips.active = false;
    this.on(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_EVENT, this._onSelect);
    this.on(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_WAY_EVENT, this._showStep);
    // The held amounts are read while the costs are drawn, so news about materials needs the step
    // drawn again.
    this.on(EventEnum.MATERIAL_UPDATE, () => this.soon(this._showStep));
    this.hear(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, this._onInfo);
    this.hear(Protocol.S_2_C_REINFORCED_SOLDIER, this._onReinforced);
    // The description is seen only while a picture is held. A cancelled touch hides it too, or it
    // would stay on the screen.
    for (const [index, panel] of this._panels.entries()) {
      const picture = panel.find('spIconBG');
      picture?.on('touch-start', () => this._showTip(index));
      picture?.on('touch-end', this._hideTip, this);
      picture?.on('touch-cancel', this._hideTip, this);
    }
    this._askInfo();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const node of this._costNodePool) {
      node.destroy();
    }
  }

  private get _panels(): readonly Node[] {
    return [this._soldierNode0, this._soldierNode1, this._soldierNode2];
  }

  // The list

  private _askInfo(): void {
    this.watch(Protocol.C_2_S_REINFORCED_SOLDIER_INFO, {
      general_id: this._generalData.id,
    });
  }

  private _onInfo({ reinforced_soldiers }: Answers['S_2_C_REINFORCED_SOLDIER_INFO']): void {
    const { soldier } = StaticData.instance;
    const { soldier_id_1, soldier_id_2 } = this._generalData;
    // Keeps the types of those of the two kinds that have reached LVL_MAX; a kind below it adds
    // nothing to the list.
    const arms = [soldier_id_1, soldier_id_2]
      .map((id) => soldier.getSoldierById(id))
      .filter((row) => row !== null && toInt(row.level) >= SOLDIER_LEVEL.LVL_MAX)
      .map((row) => row?.type ?? 0);
    if (arms.length === 0) {
      return;
    }
    // Maps a soldier's original id to the id that he has become. An id that is absent has not been
    // reinforced yet.
    const reached = readPairs(reinforced_soldiers);
    const candidates = arms
      .flatMap((arm) => [...(soldier.intensifySoldierMap.get(arm)?.keys() ?? [])])
      .filter(canBeReinforced);
    // If both kinds have the same type, each candidate turns up twice. The set drops the repeats,
    // since the rows are told apart by id.
    this._drawList([...new Set(candidates)], reached);
  }

  /** Shows soldiers as what they have become; they stay the same row, also when they have been reinforced. */
  private _drawList(soldierIds: readonly number[], reached: ReadonlyMap<number, number>): void {
    const rowOf = keepRows(
      this._listSv.content,
      this._itemPrefab,
      GeneralArmyIntensifyItem,
      soldierIds,
      (id) => id,
    );
    for (const origin of soldierIds) {
      // The row is keyed by the origin but filled with what he has become: if 101 has become 102,
      // row 101 shows 102, and its itemId is 102.
      const soldier = StaticData.instance.soldier.getSoldierById(reached.get(origin) ?? origin);
      if (soldier) {
        rowOf(origin).initItem(soldier);
      }
    }
    // A former choice goes before the first entry. Selecting it emits the event, and that brings
    // the chain and the costs up to date.
    const first = this._listSv.node.getComponentInChildren(GeneralArmyIntensifyItem);
    (this._selectedItemCom ?? first)?.selectStatus(true);
  }

  private _onSelect(item: GeneralArmyIntensifyItem): void {
    if (item !== this._selectedItemCom) {
      this._selectedItemCom?.selectStatus(false);
      this._selectedItemCom = item;
    }
    // After an upgrade the same entry carries a new itemId, so the chain is read again although
    // the choice has not changed. If the id still stands at the current position, nothing has to
    // be redrawn.
    if (item.itemId !== this._correlationIds[this._soldierIndex]) {
      this._showChain(item.itemId);
    }
  }

  // The three of the chosen kind

  private _showChain(soldierId: number): void {
    const { reinforceSoldier, soldier } = StaticData.instance;
    this._correlationIds = reinforceSoldier.getAllSoldierId(soldierId);
    // Position 0 is the soldier before any step, 1 after the first and 2 after both, so the index
    // equals the number of steps done.
    this._soldierIndex = this._correlationIds.indexOf(soldierId);
    // Opens the step that comes next: the first at index 0, the second at index 1. With both done
    // the second stays selected.
    this._pageIndex = this._soldierIndex === 0 ? 1 : 2;
    for (const [index, panel] of this._panels.entries()) {
      showSoldier(panel, soldier.getSoldierById(this._correlationIds[index] ?? 0));
    }
    this._showPage();
  }

  /**
   * The page comes as text and is turned into a number, because the checks below compare it
   * strictly.
   */
  _pageClickEvent(_event: unknown, page: string): void {
    this._pageIndex = Number(page);
    this._showPage();
  }

  private _showPage(): void {
    mark(this._soldierNode1, 'spSelect', this._pageIndex <= 1);
    mark(this._soldierNode2, 'spSelect', this._pageIndex === 2);
    this._showStep();
  }

  /** Shows the costs of the selected step, if it is not done. */
  private _showStep(): void {
    const { _soldierIndex: done, _pageIndex: page } = this;
    const isComplete = done > 1;
    this._lblTips.active = !isComplete;
    this._costPaper.active = !isComplete;
    this._intensifyBtn.node.active = !isComplete;
    this._spIntensifyOK.active = isComplete;
    mark(this._soldierNode1, 'spOKTips', done > 0);
    mark(this._soldierNode2, 'spOKTips', isComplete);
    setGrey(this._rightArrowNode, !isComplete);
    this._clearCosts();
    // Only the step right after those already done can be bought: page 1 with none done, page 2
    // with one done. Math.max lets the initial page 0 count as page 1.
    this._intensifyBtn.interactable = done === Math.max(page, 1) - 1;
    // Costs belong to the soldier from whom a step starts, so page 2 reads the id at index 1. With
    // no step done, page 2 still lists its costs while the button stays off.
    if (done < page) {
      this._showCosts(this._correlationIds[page - 1]);
    }
  }

  private _clearCosts(): void {
    // Walks over a copy, because removeFromParent changes the list of children and entries would
    // be skipped.
    for (const node of [...this._costLayoutNode.children]) {
      node.getComponent(GeneralArmyIntensifyCostItem)?.clearData();
      node.removeFromParent();
      this._costNodePool.push(node);
    }
  }

  private _showCosts(fromId: number): void {
    const step = StaticData.instance.reinforceSoldier.getReinforcedByOriId(fromId);
    for (const item of step?.Item ?? []) {
      // A pooled node has usually started and draws as soon as its item is set; a new one may draw
      // only in its own start. Both end up filled.
      const node = this._costNodePool.pop() ?? instantiate(this._costPrefab);
      this._costLayoutNode.addChild(node);
      const cost = node.getComponent(GeneralArmyIntensifyCostItem);
      if (cost) {
        cost.itemData = item;
      }
    }
  }

  /**
   * One tip node serves all three panels and is moved to the place of the touched one. Without a
   * soldier at that index it stays hidden.
   */
  private _showTip(index: number): void {
    const id = this._correlationIds[index] ?? 0;
    const soldier = StaticData.instance.soldier.getSoldierById(id);
    const label = this._spSoldierTips.find('lblContent')?.getComponent(Label);
    if (soldier && label) {
      label.text = soldier.Content[0]?.content ?? '';
      this._spSoldierTips.x = TIP_PLACES[index];
      this._spSoldierTips.active = true;
    }
  }

  private _hideTip(): void {
    this._spSoldierTips.active = false;
  }

  // A step

  _intensifyClickEvent(): void {
    // The entries on the screen are the source for both the check and the question. Without
    // entries there is nothing to pay for, and no step is sent.
    const costs = this._costLayoutNode.getComponentsInChildren(GeneralArmyIntensifyCostItem);
    if (costs.length === 0) {
      return;
    }
    // The first material that falls short opens the way to get more of it, and the question is not
    // asked.
    const missing = costs.find(({ canDo }) => !canDo);
    if (missing) {
      missing.onWay();
      return;
    }
    // Two costs are joined to a list such as "A*3，B*20".
    const list = costs.map(({ text }) => text).join('，');
    MessageBox.Show(getText('general.Reinforced.Notice', list), '', () => this._sendStep());
  }

  /**
   * Runs once the player has confirmed. The id at the current position is the soldier as he is
   * now, from whom the step starts.
   */
  private _sendStep(): void {
    ask(
      Protocol.C_2_S_REINFORCED_SOLDIER,
      {
        general_id: this._generalData.id,
        soldier_id: this._correlationIds[this._soldierIndex],
      },
      Protocol.S_2_C_REINFORCED_SOLDIER,
    );
  }

  /** The model has changed the general's soldiers. */
  private _onReinforced({
    general_id,
    current_soldier_id,
  }: Answers['S_2_C_REINFORCED_SOLDIER']): void {
    inform('general.Reinforced.sucess');
    const general = this._generalData;
    if (general_id !== general.id) {
      return;
    }
    // The fresh info gives the selected entry another itemId, which makes _onSelect load the chain
    // at its new position.
    this._askInfo();
    // Finds the panel through the chain still shown: with [101, 102, 103] an answer of 102 plays
    // the effect on the second panel. An id outside the chain gives index -1, hence no panel and
    // no effect.
    const panel = this._panels[this._correlationIds.indexOf(current_soldier_id)];
    panel?.find('iconSp')?.getComponent(SoldierFigure)?.present('16-Strengthen1');
    showGeneral(general);
  }
}

/** Skins of the same level have no steps of their own. */
const canBeReinforced = (id: number): boolean =>
  StaticData.instance.reinforceSoldier.getToSoldierId(id) > 0;

/**
 * A panel that has no node of this name is left as it is.
 */
function mark(panel: Node, name: string, isSeen: boolean): void {
  const node = panel.find(name);
  if (node) {
    node.active = isSeen;
  }
}

/**
 * Without a row the whole panel is hidden, so a chain of fewer than three leaves the remaining
 * panels unseen.
 */
function showSoldier(panel: Node, soldier: SoldierRow | null): void {
  panel.active = soldier !== null;
  if (!soldier) {
    return;
  }
  panel.find('iconSp')?.getComponent(SoldierFigure)?.show(soldier);
  writeText(panel, 'nameLb', soldier.name, soldierNameColor(soldier));
  // The key of a rate is also the name of its label. Two decimals are kept throughout, so 1.5
  // reads 1.50.
  for (const rate of [...ATTACK_RATES, ...DEFENCE_RATES]) {
    writeText(panel, rate, soldier[rate].toFixed(2));
  }
}
