/*
 * Shows one elite force at a time and turns taps on its buttons into requests or further views.
 * `show` keeps the force and writes the board from it; the upgrade and reset buttons then depend
 * on two countdowns, one for the force's own waiting and one for the rest after a reset. When a
 * countdown ends, it refreshes what depended on it, so a button can come back without a message
 * from the server. The requests of the upgrade and reset buttons are made by the functions of
 * `forceWishes`.
 */
import { Account } from '@/cache/account/Account';
import { CountDown } from '@/core/common/CountDown';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import { MATERIAL_COST_IDENT, MAX_LEVEL_UP_LVL } from '@/rules/eliteForces';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { INK, KitButton } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { letterOfCountry } from './countrySigns';
import { resetForce, trainForce, winForce } from './forceWishes';
import { priceOfStep } from './priceOfStep';
import { showForceRates } from './showForceRates';

/** The chosen elite force: how strong it is and can be, and the ways to win, train and reset it. */
export class ForceBoard extends UIItem {
  private _country = ref(Label, 'country/label');
  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');
  private _rates = ref(Node, 'topNode');
  private _countDownNode = ref(Node, 'countDownNode');
  private _trainingLeft = ref(Label, 'countDownNode/lb');
  private _price = ref(Node, 'price');
  private _gold = ref(Label, 'price/gold/lb');
  private _books = ref(Label, 'price/books/lb');
  private _resetBtn = ref(KitButton, 'resetBtn');
  private _resetCDNode = ref(Node, 'resetCDNode');
  private _restLeft = ref(Label, 'resetCDNode/lb');
  private _upgradeBtn = ref(KitButton, 'upgradeBtn');
  private _upgradeWord = ref(Label, 'upgradeBtn/lb');

  private _force: CommandSoldierData | null = null;
  /**
   * At its end the board is shown again from the same force object, which frees the upgrade button
   * and lets the price appear again.
   */
  private readonly _training = new CountDown(
    this,
    (left) => write(this._trainingLeft, left),
    () => this._force && this.show(this._force),
  );
  private readonly _rest = new CountDown(
    this,
    (left) => write(this._restLeft, left),
    () => this._updateResetStatus(),
  );

  show(force: CommandSoldierData): void {
    // Must come before the updates below: `_updateResetStatus` reads the level from this field,
    // not from an argument.
    this._force = force;
    this._country.text = letterOfCountry(force.campId);
    this._name.text = force.name;
    this._desc.text = inTwoLines(force.desc);
    showForceRates(this._rates, force);
    this._updateUpgradeBtnStatus(force);
    this._updateResetStatus();
  }

  private _updateUpgradeBtnStatus(force: CommandSoldierData): void {
    // `run` tells whether time is left, and this one result governs the countdown, the button and
    // the price together.
    const isBusy = this._training.run(force.upgradeCD);
    this._countDownNode.active = isBusy;
    this._upgradeBtn.interactable = !isBusy;
    this._upgradeWord.text = getText(
      force.lockStatus ? 'generalAppoint.upgrade' : 'dialog.rebuild.text5',
    );
    this._showPrice(force, !isBusy && force.level < MAX_LEVEL_UP_LVL);
  }

  private _showPrice(force: CommandSoldierData, isOffered: boolean): void {
    const { gold: ownGold, material, countryId } = Account.get().role;
    const { gold, books } = priceOfStep(force);
    // Forces of the player's own country come for nothing.
    this._price.active = isOffered && (force.lockStatus || force.campId !== countryId);
    // Training costs books alone, so for an owned force the gold disappears together with its
    // parent node.
    this._gold.node.parent!.active = gold > 0;
    writePrice(this._gold, gold, ownGold);
    writePrice(this._books, books, material.getMaterialCountByMaterialId(MATERIAL_COST_IDENT));
  }

  /** After a reset all forces rest from it together. */
  private _updateResetStatus(): void {
    const isResting = this._rest.run(Account.get().role.command.militaryResetCD);
    this._resetCDNode.active = isResting;
    // A reset needs a level above 1. Without a force the level counts as 0, so the button stays
    // locked.
    this._resetBtn.interactable = !isResting && (this._force?.level ?? 0) > 1;
  }

  _armyHelpClickEvent(): void {
    if (this._force) {
      UIManager.instance.open(ViewModule.COMMAND_SOLDIER_DESC_HELP_VIEW, this._force);
    }
  }

  _upgradeClickEvent(): void {
    const { _force: force } = this;
    if (force) {
      // `lockStatus` is set for forces the player already has, just as `priceOfStep` reads it.
      // Both functions check level, room and price themselves.
      (force.lockStatus ? trainForce : winForce)(force);
    }
  }

  _resetClickEvent(): void {
    if (this._force) {
      resetForce(this._force);
    }
  }

  _speedClickEvent(): void {
    if (this._force) {
      UIManager.instance.open(ViewModule.COMMAND_LEVEL_SPEED_VIEW, this._force);
    }
  }
}

/** Breaks a motto at the comma that is nearest to its middle. */
function inTwoLines(motto: string): string {
  // Each place lies one past its comma, so that the comma stays at the end of the first line.
  const halves = [...motto.matchAll(/，/g)].map(({ index }) => index + 1);
  const fromMiddle = (place: number) => Math.abs(place - motto.length / 2);
  // In a motto of 11 characters with commas at 2 and 6 the places are 3 and 7; the middle is 5.5,
  // so 7 is taken. Of two equally near places the earlier one wins, as the sort is stable. Without
  // a comma the default keeps the whole text on the first line and leaves the second empty.
  const [place = motto.length] = halves.sort((one, other) => fromMiddle(one) - fromMiddle(other));
  return `${motto.slice(0, place)}\n${motto.slice(place)}`;
}

function write(label: Label, seconds: number): void {
  label.text = DateTimeUtil.downTime(seconds);
}

function writePrice(label: Label, price: number, held: number): void {
  label.text = price;
  // Holding exactly the price is enough.
  label.node.color = held < price ? INK.loss : INK.gold;
}
