/*
 * Runs the panel of the final pool on top of AppointPanel: the base class sends the draws and
 * calls showPrices and showWish on each refresh, while this class decides whether a draw is free,
 * paid with a token or paid in gold. The panel is open from a level that limitLevel picks; below
 * it the wish box shows a padlock. Draw counts, luck and the wish are read afresh from the
 * account's role, so the panel itself remembers only the last wish it asked the server to drop.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Label, Node, Picture, RichText, ref } from '@/engine';
import { EARLY_FINAL_LEVEL, TEN } from '@/rules/appoint';
import { COMMON_EXCLUSIVE_WEAPON_ID } from '@/rules/exclusiveWeapons';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { AppointPanel, LEFT } from './AppointPanel';
import { appointTokens, askForGold } from './askForTen';
import { LuckBar } from './LuckBar';

const { FINAL_APPOINT_COST, FINAL_APPOINT_TEN_COST } = CommonConfig;
const { FINAL_APPOINT_FREE_NUM, FINAL_APPOINT_MAX_NUM, FINAL_APPOINT_LIMIT_LEVEL } = CommonConfig;
const { ORANGE_JADE, SOULWILL, RANDOM_EX_WEAPON, EX_DRAWING } = REWARD_GOODS_TYPE;
/**
 * Each pair is a goods type and an identifier. The position picks the cell, so entry 0 goes into
 * _preRewards[0], and there has to be a cell for each entry.
 */
const PREVIEWS = [
  [ORANGE_JADE, 0],
  [SOULWILL, 0],
  [RANDOM_EX_WEAPON, 0],
  [EX_DRAWING, COMMON_EXCLUSIVE_WEAPON_ID],
] as const;
/**
 * Stands in the wish box both while the level is too low and while the wish has no weapon to show.
 */
const LOCK = 'ui/kit/padlock';

/** The pool of great lords: drawings of weapons that only their generals can wield. */
export class AppointFinal extends AppointPanel {
  private _luck = ref(LuckBar);
  private _leftNum = ref(RichText);
  private _gold = ref(Picture);
  private _goldTen = ref(Picture);
  private _upLevelNode = ref(Node);
  private _downLevelNode = ref(Node);
  private _levelLimit = ref(RichText);
  private _border = ref(Node);

  /** The general without a weapon for whom the wish has been given up. The server may keep it all the same. */
  private _givenUp = 0;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, this.showPrices);
  }

  override start(): void {
    const limit = limitLevel();
    this._upLevelNode.active = this._isOpen;
    this._downLevelNode.active = !this._isOpen;
    const text = StringUtil.format(getText('dailyMission.text'), StringUtil.rich(limit, LEFT));
    this._levelLimit.text = StringUtil.richOutLine(text);
    for (const [index, [type, ident]] of PREVIEWS.entries()) {
      this._preview(index, type, ident);
    }
    super.start();
  }

  private get _isOpen(): boolean {
    // A level equal to the limit is enough.
    return Account.get().role.level >= limitLevel();
  }

  /**
   * Tries the ways to pay in order: free draw, token, gold. The cap on appointTimes is tested
   * after the first two, so it holds back gold draws only.
   */
  appoint(): void {
    const { purpleGeneralStatus, appoint } = Account.get().role;
    if (purpleGeneralStatus) {
      inform('button.unstart');
    } else if (appoint.buyNum3 < FINAL_APPOINT_FREE_NUM || appointTokens() > 0) {
      this._draw();
    } else if (appoint.appointTimes >= FINAL_APPOINT_MAX_NUM) {
      warn('skill.upgrade.text22');
    } else {
      const tip = ConsumeTipEnum.GOLD_APPOINT_TIPS;
      const lead = 'dialog.appoint.finalcost_confirm';
      // The draw is handed over as a callback. When it runs, _draw tests once more whether another
      // draw is under way.
      askForGold(lead, FINAL_APPOINT_COST, tip, () => this._draw());
    }
  }

  override appointTen(): void {
    // The base method does not know this status, so it has to be tested here as it is for single
    // draws.
    if (Account.get().role.purpleGeneralStatus) {
      inform('button.unstart');
    } else {
      super.appointTen();
    }
  }

  onSupClick(): void {
    UIManager.instance.open(ViewModule.APPOINT_FINAL_CHOOSE_POP, AppointType.BT_FINAL);
  }

  protected override showPrices(): void {
    const { luckValue, appointTimes } = Account.get().role.appoint;
    this._showPrice(this._cost, this._gold, 1, FINAL_APPOINT_COST);
    this._showPrice(this._costTen, this._goldTen, TEN, FINAL_APPOINT_TEN_COST);
    this._luck.show(luckValue);
    // Stays at 0 even if the count of draws has gone past the cap.
    const left = Math.max(0, FINAL_APPOINT_MAX_NUM - appointTimes);
    this._leftNum.text = getText('appiont.new.text7') + StringUtil.rich(left, LEFT);
  }

  /** Free draws go first, then tokens, then gold. */
  private _showPrice(label: Label, sign: Picture, draws: number, gold: number): void {
    const tokens = appointTokens();
    // Tokens must cover the whole batch: 12 tokens show 10/12 for ten draws, while 7 tokens show
    // the gold price and the other sign.
    const isToken = tokens >= draws;
    const price = isToken ? `${draws}/${tokens}` : gold;
    // Free draws must cover the batch too: with 3 left, the single draw reads as free but ten
    // draws keep their price.
    label.text = this._free >= draws ? getText('dialog.appoint.text13') : price;
    sign.path = isToken ? 'ui/sign/token' : 'images/common/icon/res_2';
  }

  /** A wish for somebody without a weapon of his own is given up. */
  protected override showWish(): void {
    const { appoint, general } = Account.get().role;
    // Hidden first, so that the early return below leaves no border or name of an earlier weapon
    // on show.
    this._border.active = false;
    this._chooseLabel.node.active = false;
    const { generalID } = appoint;
    const weapon = general.getWeaponByGeneralId(generalID);
    if (!this._isOpen || !weapon) {
      showAsyncImage(this._box, LOCK);
      if (this._isOpen && generalID !== this._givenUp) {
        // Noted before the request, so that further calls with the same general send nothing more.
        this._givenUp = generalID;
        appoint.appointRewardTypeReq(this._type, 0);
      }
      return;
    }
    this._border.active = true;
    showAsyncImage(this._box, picturePath(weapon.icon));
    this._chooseLabel.text = weapon.name;
    this._chooseLabel.node.active = true;
  }
}

/**
 * Asked anew on each call, because the role's isSupremacySkill decides which limit holds.
 */
function limitLevel(): number {
  const { isSupremacySkill } = Account.get().role.supremacy;
  return isSupremacySkill ? FINAL_APPOINT_LIMIT_LEVEL : EARLY_FINAL_LEVEL;
}
