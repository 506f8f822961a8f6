/*
 * Lets the player choose a direction and a strength of development, checks the price and sends the
 * investment to the server. The choices are kept as indexes, which serve at once as place in the
 * option lists, as place in the static rows and as value in the request. A pick in the list comes
 * back as an event, while values come back as server answers, and both end in the methods that
 * redraw. init must run before start, which draws the first values from its data.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DEV_STRENGTH } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, type Node, ProgressBar, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { DEV_OPTIONS, DEV_TYPE, DevType } from './DevType';

/**
 * Renamed, since DEV_STRENGTH is already the imported enum of silver and gold; this one is the
 * kind of choice, not its value.
 */
const { DEV_DIRECT, DEV_STRENGTH: DEV_PRICE } = DEV_TYPE;

/** The development of the player's own city: in one of three directions, for silver or gold. */
export class WorldDevView extends UIView {
  _devTypePrefab = prefabRef();

  private _prosperity = ref(Label, 'panel/prosperity');
  private _desc = ref(Label, 'panel/desc');
  private _direct = ref(Button, 'panel/btn_direct');
  private _strength = ref(Button, 'panel/btn_strength');
  private _price = ref(Label, 'panel/price');
  private _develop = ref(Button, 'panel/btn_develop');
  private _coolDown = ref(Label, 'panel/cool_down');

  /**
   * Read once, in start, for the first display. Later answers go straight to _showValues and don't
   * replace it.
   */
  private _data!: Answers['S_2_C_WORLD_AREA_INFO'];
  /** The place of what is chosen, by the kind of the choice. */
  private readonly _chosen = { [DEV_DIRECT]: 0, [DEV_PRICE]: DEV_STRENGTH.SILVER };
  /**
   * Tells which of the two choices the open list belongs to, because the event brings back an
   * index and nothing else.
   */
  private _asked = DEV_DIRECT;

  override init(data: Answers['S_2_C_WORLD_AREA_INFO']): void {
    this._data = data;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.ON_WORLD_DEVTYPE_CHANGE, this._onChosen);
    this.hear(Protocol.S_2_C_INVEST_RES, this._onInvested);
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._onAreaInfo);
    // Counts the rest down once a second. The direct call at the end of start fills the label at
    // once, without a wait for the first tick.
    this.schedule(() => this._showCoolDown(), 1);
    this._showValues(this._data.dev_val, this._data.prosperity);
    this._showChoice();
    this._showCoolDown();
  }

  // Buttons

  onDirect(): void {
    this._ask(DEV_DIRECT);
  }

  onStrength(): void {
    this._ask(DEV_PRICE);
  }

  onDevelop(): void {
    const { role } = Account.get();
    const strength = this._chosen[DEV_PRICE];
    const isGold = strength === DEV_STRENGTH.GOLD;
    // Gold is paid from role.gold and silver from role.money. A player who has exactly the price
    // passes; one who has less gets a warning, and no request goes out.
    if ((isGold ? role.gold : role.money) < Formula.devCost(strength)) {
      warn(isGold ? 'world.dev.noGold' : 'world.dev.noSilver');
      return;
    }
    ask(
      Protocol.C_2_S_WORLD_INVEST,
      {
        world_area_id: role.worldAreaId,
        dev_type: this._chosen[DEV_DIRECT],
        invest_type: strength,
      },
      Protocol.S_2_C_INVEST_RES,
    );
  }

  private _ask(kind: DEV_TYPE): void {
    // Set before the list is made, so that a pick lands in the right entry of _chosen.
    this._asked = kind;
    addCopy(this.node, this._devTypePrefab, DevType).init(kind);
  }

  private _onChosen(index: number): void {
    this._chosen[this._asked] = index;
    this._showChoice();
  }

  // Display

  private _showChoice(): void {
    const { cityDevelopJson } = StaticData.instance;
    const direction = this._chosen[DEV_DIRECT];
    const strength = this._chosen[DEV_PRICE];
    CCUtil.btnName(this._direct, getText(DEV_OPTIONS[DEV_DIRECT][direction]));
    CCUtil.btnName(this._strength, getText(DEV_OPTIONS[DEV_PRICE][strength]));
    // The index counts rows in the order of Object.values, so 0 is the first row of the table.
    // DEV_OPTIONS must keep the same order, or the button would name another direction than the
    // text describes.
    this._desc.text = Object.values(cityDevelopJson.json)[direction]?.desc ?? '';
    const goods = strength === DEV_STRENGTH.GOLD ? 'world.dev.gold' : 'world.dev.silver';
    this._price.text = getText('world.dev.price', Formula.devCost(strength), getText(goods));
  }

  private _showValues(values: readonly number[], prosperity: number): void {
    countTo(this._prosperity, Math.floor(prosperity));
    Object.values(StaticData.instance.cityDevelopJson.json).forEach((row, index) => {
      const line = this._line(index);
      // Values belong to rows by position, and a missing one counts as 0. The label shows whole
      // numbers, but the bar uses the exact value and stops at full: with a maxValue of 200, a
      // value of 50 gives 0.25 and 300 gives 1.
      const value = values[index] ?? 0;
      const label = line?.find('value')?.getComponent(Label);
      const bar = line?.find('progress')?.getComponent(ProgressBar);
      if (label && bar) {
        countTo(label, Math.floor(value));
        bar.progress = Math.min(1, value / row.maxValue);
      }
    });
  }

  private _line(index: number): Node | null {
    // Lines in the scene are counted from 1, so index 0 finds line_1. A missing line gives null,
    // which the callers pass over.
    return this.node.find(`panel/line_${index + 1}`);
  }

  private _showCoolDown(): void {
    const seconds = CDManager.instance.getCDTime(CDTimeEnum.DEVELOP);
    // The button and the label are opposites: while seconds remain the label shows and the button
    // is locked, and at 0 they change places.
    this._develop.interactable = seconds <= 0;
    this._coolDown.node.active = seconds > 0;
    this._coolDown.text = `${getText('world.dev.coolTime')} ${DateTimeUtil.downTime(seconds)}`;
  }

  /** The panel of the city asks anew after a lost link. */
  private _onAreaInfo({ dev_val, prosperity }: Answers['S_2_C_WORLD_AREA_INFO']): void {
    this._showValues(dev_val, prosperity);
  }

  private _onInvested(answer: Answers['S_2_C_INVEST_RES']): void {
    // The line that pops is found by the direction chosen at this moment, as the request was built
    // from the same entry.
    const value = this._line(this._chosen[DEV_DIRECT])?.find('value');
    if (value) {
      pop(value);
    }
    this._showValues(answer.cur_invest_val, answer.prosperity);
    // Locks the button right away. Left to the schedule, it could stay open for up to a second
    // after the answer.
    this._showCoolDown();
  }
}
