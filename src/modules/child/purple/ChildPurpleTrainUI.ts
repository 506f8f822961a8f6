/*
 * Lists the generals that `drillMasters` gives for one attribute, shows the price for the chosen
 * one and carries out a drill. `onDoGuide` checks the goods and passes through up to three
 * questions, in `_askForExtra`, `_askInVain` and `_sendGuideMsg`, before `_drill` sends the
 * request. The result is shown elsewhere: `_childPurpleInfo` reacts to the event with the new
 * state and compares it with `_before`. The chosen general and the child's data both feed
 * `_updateInfo`, which has to run after either changes. Once all drills are used up, the view
 * closes itself.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Goods } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, prefabRef, ref, refs, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { drillWith, FORCE_GUIDE_COST, MAX_FREE_TIMES } from '@/rules/purpleChild';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { getResourceNum } from '@/utils/holdings';
import { inform, informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { purpleRefusal } from '../refusals';
import { ChildPurpleGeneralItem } from './ChildPurpleGeneralItem';
import { DrillScene } from './DrillScene';
import { drillMasters } from './drillMasters';
import { PurpleFacts } from './PurpleFacts';
import { talentOf } from './talentOf';

const { MAX_PURPLE_TRAIN_TIMES: ALL_DRILLS } = CommonConfig;
const RESOURCES = [Goods.GOLD, Goods.COIN];
const TITLES: Partial<Record<Drill, string>> = {
  [Drill.LEADER]: 'child.purple.text6',
  [Drill.STRENGTH]: 'child.purple.text7',
  [Drill.INTELLECT]: 'child.purple.text8',
};
/** The names of the attributes. */
const WORDS: Partial<Record<Drill, string>> = {
  [Drill.LEADER]: 'general.newinfo.label3',
  [Drill.STRENGTH]: 'general.newinfo.label4',
  [Drill.INTELLECT]: 'general.newinfo.label5',
};
/** Goods that a drill costs. */
const GOODS = [Goods.SNOW_LOTUS, Goods.GANODERMA, Goods.POLYGONUM_MULTIFLORUM, Goods.GOLD];
const IN_VIEW = 12;
const MISSING = 0xffcc00;

/** Drill of a purple child by one of the player's generals. */
export class ChildPurpleTrainUI extends UIView {
  _generalPfb = prefabRef();
  /** Prices in the order of `GOODS`. */
  _costs = refs(Label);

  private _garden = ref(Node, 'garden');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _scene = ref(DrillScene, 'garden/drill');
  private _list = ref(Node, 'leftBar/scrollview/view/content');
  private _nobody = ref(Node, 'leftBar/nobody');
  private _skips = ref(Toggle, 'leftBar/toggle1');
  private _btnDoGuide = ref(Button, 'leftBar/btnDoGuide');
  private _facts = ref(PurpleFacts, 'rightBar');
  private _trainLeftLb = ref(Label, 'rightBar/trainLeftLb');
  private _freeTimesLb = ref(Label, 'rightBar/freeTimesLb');

  private _childData!: ChildData;
  private _curTrainType = Drill.LEADER;
  private _curSelItem: ChildPurpleGeneralItem | null = null;
  /** State before a running drill, for the comparison with its result; null otherwise. */
  private _before: { drills: number; value: number; growth: number } | null = null;

  override init(child: ChildData, kind: Drill): void {
    this._childData = child;
    this._curTrainType = kind;
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._garden);
    this.on(EventEnum.CHILD_PURPLE_INFO, this._childPurpleInfo);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCosts);
    this._scene.show(this._childData, this._curTrainType);
    // No general is chosen yet, so the prices read '-' and the button is off; without any masters
    // it stays that way.
    this._updateInfo();
    this._showGenerals();
  }

  override start(): void {
    super.start();
    this._head.title = getText(TITLES[this._curTrainType] ?? '');
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
  }

  // Teacher and price

  private _showGenerals(): void {
    const masters = drillMasters(this._curTrainType);
    this._list.destroyChildren();
    this._nobody.active = masters.length === 0;
    // Must precede the filling, in which the first general added takes this empty place.
    this._scene.showTeacher(null);
    fillInTurns(this, masters, IN_VIEW, (general) => this._addGeneral(general));
  }

  private _addGeneral(general: GeneralData): void {
    const item = addCopy(this._list, this._generalPfb, ChildPurpleGeneralItem);
    item.initData(general, this._onSelTeacherCall);
    // Only the first item added is chosen by itself; later ones find `_curSelItem` set.
    if (!this._curSelItem) {
      this._onSelTeacherCall(item);
    }
  }

  /**
   * An arrow property, so it keeps `this` when the items call it as a plain function.
   */
  private readonly _onSelTeacherCall = (chosen: ChildPurpleGeneralItem): void => {
    for (const item of this._list.getComponentsInChildren(ChildPurpleGeneralItem)) {
      item.showSel(item === chosen);
    }
    // Compared before `_curSelItem` changes below, so a second tap on the same general leaves the
    // scene as it is.
    if (chosen !== this._curSelItem) {
      this._scene.showTeacher(chosen.generalData);
    }
    // Set before `_updateInfo`, which takes the price and the state of the button from it.
    this._curSelItem = chosen;
    this._updateInfo();
  };

  /** Price in the order of `GOODS`, with the gold on top once the free drills are used up. */
  private get _curCostArr(): readonly number[] {
    const { snowLotus, ganoderma, polygonum, gold } = drillWith(
      this._curSelItem?.generalData.quality_type ?? 0,
    );
    // Free drills are free of this extra only; the basic price, gold included, is still due. The
    // extra starts when `trainNum` reaches `MAX_FREE_TIMES`.
    const extra = this._counted < MAX_FREE_TIMES ? 0 : FORCE_GUIDE_COST;
    return [snowLotus, ganoderma, polygonum, gold + extra];
  }

  private _missing(): number[] {
    const costs = this._curCostArr;
    // A cost of 30 with 12 held gives 18, with 50 held 0. Without the clamp, `some(Boolean)` in
    // `onDoGuide` would take a surplus for a shortage.
    return GOODS.map((kind, index) => Math.max(0, costs[index] - getResourceNum(kind)));
  }

  private _showCosts(): void {
    const missing = this._missing();
    const costs = this._curCostArr;
    this._costs.forEach((label, index) => {
      label.text = this._curSelItem ? costs[index] : '-';
      label.node.color = missing[index] > 0 ? INK.loss : INK.cream;
    });
  }

  /**
   * Total of drills, measured against `ALL_DRILLS`; `_counted` is a separate number, measured
   * against the free ones.
   */
  private get _drills(): number {
    return this._childData.purpleData?.trainTotalNum ?? 0;
  }

  private get _counted(): number {
    return this._childData.purpleData?.trainNum ?? 0;
  }

  private _updateInfo(): void {
    this._facts.updateInfo(this._childData);
    this._trainLeftLb.text = outOf(ALL_DRILLS - this._drills, ALL_DRILLS);
    this._freeTimesLb.text = Math.max(0, MAX_FREE_TIMES - this._counted);
    this._btnDoGuide.interactable = this._curSelItem !== null && this._drills < ALL_DRILLS;
    this._showCosts();
  }

  // Drilling

  onDoGuide(): void {
    // The same conditions under which `_updateInfo` turns the button off, checked again before
    // anything is asked.
    if (this._drills >= ALL_DRILLS || !this._curSelItem) {
      return;
    }
    const missing = this._missing();
    // Gold has a warning of its own and comes first, so `_tellMissing` is reached only when the
    // gold suffices.
    if (missing[GOODS.indexOf(Goods.GOLD)] > 0) {
      warn('train.auto.train.text4');
    } else if (missing.some(Boolean)) {
      this._tellMissing(missing);
    } else {
      this._askForExtra();
    }
  }

  private _tellMissing(missing: readonly number[]): void {
    const { types } = StaticData.instance;
    // Goods in sufficient supply drop out: a shortage of [3, 0, 5, 0] names two goods, with 3 and
    // 5.
    const names = GOODS.flatMap((kind, index) =>
      missing[index] > 0
        ? StringUtil.rich(missing[index], MISSING) + (types.getCostTypeById(kind)?.name ?? '')
        : [],
    );
    informOf(getText('child.purple.text10') + names.join('，'));
  }

  /** Asks for the higher price of a drill beyond the free ones. */
  private _askForExtra(): void {
    // Among the free drills there is no extra to agree to, so the next check follows at once.
    if (this._counted < MAX_FREE_TIMES) {
      this._askInVain();
      return;
    }
    const question = markedText('child.purple.text11', FORCE_GUIDE_COST);
    const { PURPLE_CHILD_FORCE_GUIDE: tip } = ConsumeTipEnum;
    MessageBox.Show(question, '', () => this._askInVain(), null, '', '', tip);
  }

  /** Asks whether to drill with a general who cannot raise the value any more. */
  private _askInVain(): void {
    const { value, most, growth, mostGrowth } = talentOf(this._childData, this._curTrainType);
    // Both must be at their limit: a value of 80 out of 80 with a growth of 1.9 out of 2 skips
    // this question.
    if (value >= most && growth >= mostGrowth) {
      MessageBox.Show(getText('child.purple.text21'), '', () => this._sendGuideMsg());
    } else {
      this._sendGuideMsg();
    }
  }

  private _sendGuideMsg(): void {
    const [snowLotus, ganoderma, polygonum, gold] = this._curCostArr;
    // `GOODS` has the gold last, while this question is given it first.
    const costs = [gold, snowLotus, ganoderma, polygonum];
    const question = markedText('child.purple.text20', ...costs);
    const { PURPLE_CHILD_COST: tip } = ConsumeTipEnum;
    MessageBox.Show(question, '', () => this._drill(), null, '', '', tip);
  }

  private _drill(): void {
    const teacher = this._curSelItem?.generalData;
    if (teacher) {
      const { pos } = this._childData;
      const { value, growth } = talentOf(this._childData, this._curTrainType);
      // Stored before the request, because the event with the new state replaces `_childData` and
      // the old numbers would be gone.
      this._before = { drills: this._drills, value, growth };
      ask(
        Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL,
        { pos, teacherId: teacher.id, attriType: this._curTrainType },
        Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
        purpleRefusal(pos),
      );
    }
  }

  /** Shows the gain, unless a lost link has dropped the drill. */
  private _childPurpleInfo(): void {
    const { _before: before, _curTrainType: kind } = this;
    const { child: model } = Account.get().role;
    // Comes before the comparison, since `_drills` and `talentOf` read from this child. If the
    // model has none at that place, the one held so far stays.
    this._childData = model.getChildByPos(this._childData.pos) ?? this._childData;
    // The event alone does not prove a drill, a higher total does: from 4 to 5 the gain is told,
    // while at 4 again nothing is told and `_before` is kept.
    const hasDrilled = before !== null && this._drills > before.drills;
    let hasGrown = false;
    if (hasDrilled) {
      const { value, growth } = talentOf(this._childData, kind);
      // A value from 60 to 61 and a growth from 1.2 to 1.3 give 1 and 0.10000000000000009, which
      // `plain` turns into 1 and 0.1.
      const gains = [value - before.value, growth - before.growth];
      hasGrown = gains.some((gain) => gain > 0);
      inform('child.purple.gain', getText(WORDS[kind] ?? ''), ...gains.map(plain));
      this._before = null;
    }
    // Follows the message about the gain, so the last drill is reported too; the return keeps the
    // closing view from playing the scene or updating.
    if (this._drills >= ALL_DRILLS) {
      this.disposeSelf();
      return;
    }
    if (hasDrilled && !this._skips.isChecked) {
      this._scene.strike(hasGrown ? getText(WORDS[kind] ?? '') : '');
    }
    this._updateInfo();
  }
}

/** Gain rounded to hundredths, against floating-point errors. */
const plain = (gain: number): string => String(Number(gain.toFixed(2)));
