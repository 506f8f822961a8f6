/*
 * Runs the screen on which a general is fed until he can advance to the next row of the general
 * table. init looks up both rows and start asks the server how much he has eaten; the first answer
 * builds the food items and the comparison of values, later ones only refresh the items. The items
 * read their amounts through insightInfo of this panel, so an answer has to be stored before they
 * are made or renewed. Eating and spitting out do no sums here but ask for the info again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  Button,
  Label,
  Layout,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
  Sprite,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { InsightConfig } from '@/static_data/InsightConfig';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { InsightFoodItem } from './InsightFoodItem';
import { InsightMaterialProgressLogic } from './InsightMaterialProgressLogic';

/**
 * Each name is a key of the general's row and, behind old_ or new_, part of the name that
 * writeText is given, such as old_leader and new_leader.
 */
const ATTRIBUTES = [
  'intellect',
  'intellectIncrease',
  'leader',
  'leaderIncrease',
  'strength',
  'strengthIncrease',
  'soldierNum',
] as const;
/** More foods than these need more room. */
const IN_NARROW = 3;
/** Distance of two foods. */
const COLUMN = 144;

/** A step of insight, as the older overview offers it. */
export class GeneralInsightLogic extends UIView {
  _preMaterialProgress = prefabRef();
  _preMaterialCount = prefabRef();
  _preMaterialUsedBtn = prefabRef();

  private _ndMaterialBody = ref(Node, 'panel/materials');
  private _ndMaterialCountBody = ref(Node, 'panel/stocks');
  private _ndUseMaterialBody = ref(Node, 'panel/uses');
  private _btnDoGeneralDuWu = ref(Button, 'panel/btnDoGeneralDuWu');
  private _spGeneralIcon = ref(Sprite, 'panel/spGeneralIcon');
  private _lbGeneralQuality = ref(Label, 'panel/lbGeneralQuality');
  private _property = ref(Node, 'panel/property');

  private _generalId = 0;
  private _generalRes: GeneralRow | null = null;
  private _nextGeneralRes: GeneralRow | null = null;
  private _insightInfo: Answers['S_2_C_GENERAL_EPIPHANY_INFO'] | null = null;
  /** The step has been asked for. */
  private _isAsked = false;

  get insightInfo(): Answers['S_2_C_GENERAL_EPIPHANY_INFO'] | null {
    return this._insightInfo;
  }

  override init(generalId: number): void {
    const { general, types } = StaticData.instance;
    this._generalId = generalId;
    this._generalRes = general.getItemById(generalId);
    // start decides by this row whether the screen stays open, so init has to come before it.
    this._nextGeneralRes = general.getItemById(this._generalRes?.nextId ?? 0);
    const quality = this._nextGeneralRes?.qualityType ?? 0;
    this._lbGeneralQuality.text = types.getQualityName(quality);
    this._lbGeneralQuality.node.color = types.getQualityColor(quality);
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, this._onLoadInsightInfoNetworkCallback);
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY, this._onGeneralInsightNetworkCallback);
    this.hear(Protocol.S_2_C_GENERAL_EAT_FOOD, this._askInfo);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, this._askInfo);
    this.on(EventEnum.MATERIAL_UPDATE, () => this.soon(this.refresh));
  }

  /** Closes the tab for a general without a next quality. */
  override start(): void {
    super.start();
    if (this._nextGeneralRes) {
      this._askInfo();
    } else {
      UIManager.instance.hide(ViewModule.INSIGHT_VIEW);
    }
  }

  /** Shows all foods anew. */
  refresh(): void {
    for (const body of [this._ndMaterialCountBody, this._ndMaterialBody]) {
      this._renew(body);
    }
    this._checkEnough();
    this._renew(this._ndUseMaterialBody);
  }

  private _renew(body: Node): void {
    for (const item of body.getComponentsInChildren(InsightFoodItem)) {
      // Items without a food have not been set up and are passed over. Running init again makes an
      // item redraw with the amounts of the latest info.
      if (item.resource) {
        item.init(item.resource, this);
      }
    }
  }

  private _askInfo(): void {
    this.watch(Protocol.C_2_S_GENERAL_EPIPHANY_INFO, { general_id: this._generalId });
  }

  private _onLoadInsightInfoNetworkCallback(info: Answers['S_2_C_GENERAL_EPIPHANY_INFO']): void {
    if (info.general_id !== this._generalId) {
      return;
    }
    // Read before the info is stored, since null is the only sign that nothing has been built yet.
    const isFirst = this._insightInfo === null;
    this._insightInfo = info;
    if (isFirst) {
      showAsyncImage(this._spGeneralIcon, picturePath(this._nextGeneralRes?.icon));
      this._showMaterial();
      this._showProperty();
    } else {
      this.refresh();
    }
  }

  // The step

  private _showMaterial(): void {
    const foods = this._generalRes ? InsightConfig.getInsightConfig(this._generalRes) : [];
    const add = (prefab: PrefabElement, body: Node, index: number) => {
      addCopy(body, prefab, InsightFoodItem).init(foods[index], this);
    };
    // Each food gets one item in each of the three rows, in the same order, which keeps the
    // columns in step.
    for (const index of foods.keys()) {
      add(this._preMaterialProgress, this._ndMaterialBody, index);
      add(this._preMaterialCount, this._ndMaterialCountBody, index);
      add(this._preMaterialUsedBtn, this._ndUseMaterialBody, index);
    }
    // The widths must be set before lineUp, which works out the margins from them.
    this._makeRoom(foods.length);
    for (const body of [this._ndMaterialBody, this._ndMaterialCountBody, this._ndUseMaterialBody]) {
      lineUp(body);
    }
    this._checkEnough();
  }

  private _makeRoom(count: number): void {
    // Four foods or more get widths of 420 and 852; one to three get 210, and the row of uses is
    // set to 461 only if the next quality is QUALITY_5. With none the sizes stay.
    if (count > IN_NARROW) {
      this._ndMaterialBody.setSize(420, 150);
      this._ndUseMaterialBody.setSize(852, 134);
    } else if (count > 0) {
      this._ndMaterialBody.setSize(210, 150);
      if (this._nextGeneralRes?.qualityType === QUALITY_TYPE.QUALITY_5) {
        this._ndUseMaterialBody.setSize(461, 134);
      }
    }
  }

  private _showProperty(): void {
    const { skill } = StaticData.instance;
    const sides = { old: this._generalRes, new: this._nextGeneralRes };
    for (const [side, row] of Object.entries(sides)) {
      for (const name of ATTRIBUTES) {
        writeText(this._property, `${side}_${name}`, row?.[name] ?? 0);
      }
      writeText(
        this._property,
        `${side}_skill_name`,
        skill.getSkillById(row?.skillId ?? 0)?.name ?? '',
      );
    }
  }

  /** The button is grey until the general has had his fill. */
  private _checkEnough(): void {
    this._btnDoGeneralDuWu.interactable = this._isFull;
  }

  private get _isFull(): boolean {
    const foods = this._ndMaterialBody.getComponentsInChildren(InsightMaterialProgressLogic);
    // An empty list counts as full, so a step that takes no food is open at once. isEnough is
    // worked out on each read, so the result follows the latest info even before the items are
    // redrawn.
    return foods.every(({ isEnough }) => isEnough);
  }

  _onBtnInsightClick(): void {
    // Before the first info there are no items, and an empty list would count as full; the null
    // check stops a request then.
    if (!this._insightInfo || !this._isFull) {
      return;
    }
    this._isAsked = true;
    ask(
      Protocol.C_2_S_GENERAL_EPIPHANY,
      { general_id: this._generalId },
      Protocol.S_2_C_GENERAL_EPIPHANY,
    );
  }

  /** Leads to where there is more food. */
  _onOpenMaterialConvert(): void {
    const [food] = this._generalRes ? InsightConfig.getInsightConfig(this._generalRes) : [];
    if (food) {
      UIManager.instance.open(ViewModule.RES_WAY_VIEW, food.cost_type);
    }
  }

  private _onGeneralInsightNetworkCallback(): void {
    // The answer is acted on only after a tap here, and the flag is cleared so that a second
    // answer does nothing.
    if (!this._isAsked) {
      return;
    }
    this._isAsked = false;
    Account.get().role.general.clearGeneral();
    Connection.get().send(Protocol.C_2_S_ALLGENERAL_INFO);
    UIManager.instance.hide(ViewModule.INSIGHT_VIEW);
  }
}

/** Each food has a column of its own in all rows, however wide they are. */
function lineUp(row: Node): void {
  const layout = row.getComponent(Layout);
  const [first] = row.children;
  if (layout && first) {
    // With items 100 wide the gap is 44, so each column takes 144. Four of them in a row of 852
    // get a left padding of (852 + 44 - 576) / 2 = 160, which centres them; the 44 makes up for
    // the last item having no gap after it.
    layout.spacing = COLUMN - first.width;
    layout.paddingLeft = (row.width + layout.spacing - COLUMN * row.children.length) / 2;
  }
}
