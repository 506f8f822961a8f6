/*
 * Shows one affair of the child's city and lets the player raise its value or hire a teacher.
 * Three numbers steer it: the value reached, the present cap, and the city's highest step, which a
 * teacher opens up. `initItem` sets the affair and draws everything from the model. The two
 * buttons merely send requests; the window that owns the rows hears the answers, refreshes them
 * and calls `cheer`. An event tells the row whether an incident needs its affair.
 */
import { Account } from '@/cache/account/Account';
import type { Child } from '@/cache/child/Child';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Button, Label, Node, Picture, ProgressBar, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { capOf, isTaught, priceOfTeaching } from '@/rules/childCity';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { cityRefusal } from '../refusals';
import { affairPicture } from './affairPicture';

/** Text colour of an affair at its limit. */
const FULL = 0xff9c00;
/** Colour of gains not reached yet. */
const AHEAD = 0x8fa5a1;
/**
 * Length of the bar, and the distance of the last gains from their notches, which are near its end.
 */
const BAR = 254;
/**
 * Shift of each label by its index: the third moves 14 to the left and the fourth 12 to the right,
 * which puts 26 more between them.
 */
const ASIDE = [0, 0, -14, 12];

/** Affair of a city with its value, the child's gains and its buttons. */
export class ChildCityAffairsItem extends UIItem {
  _steps = refs(Label);
  _notches = refs(Node);

  private _row = ref(KitSprite, 'row');
  private _icon = ref(Picture, 'icon');
  private _title = ref(Label, 'title');
  private _seal = ref(Node, 'seal');
  private _lbAttr = ref(Label, 'lbAttr');
  private _value = ref(Label, 'value');
  private _bar = ref(ProgressBar, 'bar');
  private _btnAdd = ref(Button, 'btnAdd');
  private _deed = ref(Label, 'btnAdd/label');
  private _btnBreak = ref(Node, 'btnBreak');
  private _spBreak = ref(Node, 'spBreak');

  private _affair = Value.SECURITY;
  private _quality = 0;

  private get _model(): Child {
    return Account.get().role.child;
  }

  private get _child(): ChildData | undefined {
    return this._model.curChildInfo;
  }

  override onLoad(): void {
    super.onLoad();
    // The event reaches all rows, so each one picks out its own affair.
    this.on(EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS, ({ type, status }) => {
      if (type === this._affair) {
        this._mark(status);
      }
    });
  }

  initItem(affair: Value, quality: number): void {
    const { requirementTypeJson: types, localText } = StaticData.instance;
    const { CHILD_AFFAIRS_TYPE_DIFF, CHILD_AFFAIRS_ADD_INDEX } = CommonConfig;
    this._affair = affair;
    this._quality = quality;
    this._icon.path = affairPicture(affair) ?? '';
    this._title.text = types.getTypeName(affair);
    this._lbAttr.text = types.getTypeName(affair + CHILD_AFFAIRS_TYPE_DIFF);
    // Affairs count from 1, so the first one takes the text at the start index itself.
    this._deed.text = localText.getLangById(CHILD_AFFAIRS_ADD_INDEX + affair - 1);
    // Rows are reused, so a mark from an earlier filling is cleared; incidents that still need the
    // affair set it again afterwards.
    this._mark(false);
    this._draw();
  }

  /** Marks an affair that an incident of the quarter still needs. */
  private _mark(isWanted: boolean): void {
    this._seal.active = isWanted;
    this._row.part = isWanted ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }

  /** Value of the affair, at most the city's limit. */
  private get _reached(): number {
    // The clamp keeps the bar at 1 or below and lets `_draw` recognise a full affair by equality.
    // A missing child or entry counts as 0.
    return Math.min(this._most, this._child?.affairMap.get(this._affair) ?? 0);
  }

  /**
   * The growth steps rise, so the last one is the city's limit.
   */
  private get _most(): number {
    return this._model.getCityMaxGrowths(this._quality).at(-1) ?? 0;
  }

  /**
   * What the child can reach at present; it may lie below `_most` until the affair has been
   * taught.
   */
  private get _cap(): number {
    return capOf(this._child?.affairMap ?? new Map(), this._affair, this._quality);
  }

  private _draw(): void {
    const { _reached: value, _most: most, _cap: cap, _model: model } = this;
    const steps = model.getCityMaxGrowths(this._quality);
    const gains = model.getChildAddValues(this._affair, this._quality);
    const taught = isTaught(this._child?.affairMap ?? new Map(), this._affair);
    // A teacher raises the limit.
    this._value.text = `${value} / ${cap}`;
    // Compared with the city's limit and not with the cap, so an affair stopped at its cap does
    // not look finished.
    this._value.node.color = value === most ? FULL : ColorConfig.TITLE_YELLOW;
    this._bar.progress = value / most;
    this._steps.forEach((label, index) => {
      label.text = `+${gains[index]}`;
      label.node.color = value >= steps[index] ? ColorConfig.COLOR_FEFFAA : AHEAD;
      // Measured from the middle of the bar: a step at half the limit lies at 0, and the step at
      // the limit at 0.5 * 254 = 127. The fourth label then moves on to 139, while its notch stays
      // at 127.
      label.node.x = (steps[index] / most - 0.5) * BAR + ASIDE[index];
    });
    this._notches.forEach((notch, index) => {
      notch.x = (steps[index] / most - 0.5) * BAR;
    });
    // The button and the sign share one condition, so exactly one of them shows.
    this._btnBreak.active = !taught;
    this._spBreak.active = taught;
    // Stays enabled at a cap below the limit, so that a tap can explain why the value does not
    // rise.
    this._btnAdd.interactable = value < most;
  }

  /** Plays the animation for a gain. */
  cheer(): void {
    pop(this._icon.node);
  }

  _addClickEvent(): void {
    const child = this._child;
    if (!child) {
      return;
    }
    // With a value and cap of 300 and a limit of 400 the first text appears; where the cap equals
    // the limit, the second one does.
    if (this._reached >= this._cap) {
      warn(this._cap < this._most ? 'wifeandson.city.policy.tip5' : 'red.child.tip.1');
    } else if (child.getAffairVal(Value.ACTION) > 1) {
      this._add(child);
    } else {
      // Reached with one action left or none: the player must confirm first, while two or more
      // actions are spent without a question.
      const deed = this._deed.text;
      const question = markedText('wifeandson.city.policy.tip3', deed, deed);
      const { STORM_ACTION } = ConsumeTipEnum;
      MessageBox.Show(question, '', () => this._add(child), null, '', '', STORM_ACTION);
    }
  }

  private _add(child: ChildData): void {
    const { pos } = child;
    // Read before the request goes out. With no action left it gives `cityRefusal` a reason to
    // report, but the request is still sent and the server decides.
    const reason = child.getAffairVal(Value.ACTION) > 0 ? undefined : 'child.city.idle';
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
      { pos, affairType: this._affair },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
      cityRefusal(pos, reason),
    );
  }

  _breakClickEvent(): void {
    const child = this._child;
    if (!child) {
      return;
    }
    const price = priceOfTeaching(child.affairMap);
    // Checked before the question, so a player short of gold is not asked to confirm a price.
    if (Account.get().role.gold < price) {
      warn('cities.battle.text120');
      return;
    }
    // What the teacher adds to the cap: a cap of 300 under a limit of 400 gives 100.
    const more = this._most - this._cap;
    const question = getText('wifeandson.city.policy.tip2', price, this._title.text, more, more);
    // Taken before the box opens, so the request keeps to this child even if another one becomes
    // current meanwhile.
    const { pos } = child;
    MessageBox.Show(question, '', () =>
      ask(
        Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH,
        { pos, affairType: this._affair },
        Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH,
        cityRefusal(pos),
      ),
    );
  }
}
