/*
 * Lets the player choose an amount and sends it to the server as silver or gold. `init` supplies
 * the kind and the technology and has to run before `start`, which uses both for its texts. The
 * edit box itself holds the chosen amount: buttons, typing and sending read it back through
 * `_amount`. Buttons and typing are bounded by `_contributeLimit`, which is worked out afresh from
 * the role at each read. Confirming closes the dialog at once, so a refusal is handled by the
 * callback built in `_refusalOf`.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CropsContiributeEnum } from '@/core/enum/CropsEnum';
import { EditBox, Label, Node, RichText, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { CropsTechnology } from '@/network/protocol/ProtocolCrops';
import { GOLD_CONTRIBUTION, missingForCorpsTech, silverForCorps } from '@/rules/corps';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';

/**
 * Step of the plus and minus buttons for silver. The amount need not be a multiple of it: with a
 * limit of 250, plus leads from 200 to 250, and minus then gives 150.
 */
const SILVER_STEP = 100;

/** Dialog for a contribution to a technology of the corps, in silver or gold. */
export class CropContributeView extends UIView {
  private _title = ref(Label, 'board/title');
  private _coinNode = ref(Node, 'board/coinNode');
  private _goldNode = ref(Node, 'board/goldNode');
  private _tip = ref(RichText, 'board/goldNode/tip_lb');
  private _name = ref(Label, 'board/tech_name');
  private _given = ref(Label, 'board/contribute_lb');
  private _editBox = ref(EditBox, 'board/edit_box');

  private _kind = CropsContiributeEnum.MONEY;
  private _technology: CropsTechnology | null = null;

  override init(kind: CropsContiributeEnum, technology: CropsTechnology): void {
    this._kind = kind;
    this._technology = technology;
  }

  override start(): void {
    super.start();
    this._title.text = getText(this._isGold ? '70108' : '70107');
    this._name.text = this._row?.name ?? '';
    this._updateNumView();
    // The amount in the field is passed on, because the default of 0 would wipe the player's
    // choice whenever the totals of the day arrive.
    this.hear(Protocol.S_2_C_PER_DAY_CONTRIBUTE, () => this._updateNumView(this._amount));
  }

  private get _isGold(): boolean {
    return this._kind === CropsContiributeEnum.GOLD;
  }

  private get _row() {
    // Without a technology id 0 is looked up. Callers must be ready for a missing row.
    return StaticData.instance.tech.getItemById(this._technology?.tech_id ?? 0);
  }

  private get _givenToday(): number {
    const { preDayMoneyContribute: silver, preDayGoldContribute: gold } = role().crops;
    return this._isGold ? gold : silver;
  }

  // The amount

  private _updateNumView(amount = 0): void {
    const { _givenToday: given } = this;
    this._coinNode.active = !this._isGold;
    this._goldNode.active = this._isGold;
    this._given.text = this._isGold ? given : outOf(given, this._coinMaxContriute);
    this._tip.text = getText('legion.contribution.tip0', amount, GOLD_CONTRIBUTION * amount);
    this._editBox.text = amount;
  }

  /** Whole number at the beginning of the field's text. */
  private get _amount(): number {
    // "12a" gives 12, while an empty field gives NaN and so 0. "-5" stays -5, which is why
    // `_choose` and `_onTextChanged` also bound the number from below.
    return Number.parseInt(this._editBox.text, 10) || 0;
  }

  private _choose(amount: number): void {
    // With a limit of 180, a wish for 250 becomes 180 and one for -100 becomes 0.
    const bounded = Math.max(0, Math.min(amount, this._contributeLimit));
    if (bounded !== this._amount) {
      this._updateNumView(bounded);
    }
  }

  _onAddBtn(): void {
    this._choose(this._amount + this._increment);
  }

  _onReduceBtn(): void {
    this._choose(this._amount - this._increment);
  }

  _onMaxBtn(): void {
    this._choose(this._contributeLimit);
  }

  _onTextChanged(): void {
    // Redraws even if the number is unchanged, unlike `_choose`, so that stray characters
    // disappear: "50x" becomes 50.
    this._updateNumView(Math.max(0, Math.min(this._amount, this._contributeLimit)));
  }

  // Limits of the amount

  private get _coinMaxContriute(): number {
    return silverForCorps(role().level);
  }

  private get _increment(): number {
    return this._isGold ? 1 : SILVER_STEP;
  }

  private get _contributeLimit(): number {
    const { gold, vipLevel, crops } = role();
    if (!this._isGold) {
      // With a maximum of 5000 and 4200 already given, 800 remain. The silver the player owns is
      // not considered here; `_onOKBtn` compares it before sending.
      return Math.max(0, this._coinMaxContriute - crops.preDayMoneyContribute);
    }
    // A VIP level without a row gives 0, so no gold can be chosen.
    const most = StaticData.instance.vipConfig.getVipConfigByLvl(vipLevel)?.pay ?? 0;
    // Rounded up, so that the last gold piece can complete the level: if one gold counted 10, a
    // gap of 101 would take 11 pieces.
    const missing = Math.ceil(this._getMaxLvCost() / GOLD_CONTRIBUTION);
    return Math.max(0, Math.min(gold, missing, most));
  }

  /** Contribution that the technology can still take. */
  private _getMaxLvCost(): number {
    // Matters for gold alone. Without a technology or its row the result is 0, which also brings
    // the gold limit down to 0. A row needs at least one entry in `Cost`.
    const { _technology: technology, _row: row } = this;
    return technology && row
      ? missingForCorpsTech(row.Cost[0].increase, technology.tech_level, technology.cost_plan)
      : 0;
  }

  // Contributing

  _onOKBtn(): void {
    // An amount of 0 is sent too; `_refusalOf` has a message of its own for it.
    const { _technology: technology, _amount: contribute_cost } = this;
    const { money, gold } = role();
    if (!technology) {
      return;
    }
    if ((this._isGold ? gold : money) < contribute_cost) {
      warn(this._isGold ? 'dialog.intensify.error8' : 'dialog.general.error9');
      return;
    }
    const { tech_id, tech_level } = technology;
    // Built before anything is sent, since it remembers the total of the day as it stood without
    // this contribution.
    const refusal = this._refusalOf(contribute_cost);
    if (this._isGold) {
      const values = { tech_id, contribute_cost };
      ask(Protocol.C_2_S_GOLD_CONTRIBUTE, values, Protocol.S_2_C_CONTRIBUTE, refusal);
    } else {
      const values = { tech_id, tech_level, contribute_cost };
      ask(Protocol.C_2_S_CONTRIBUTE, values, Protocol.S_2_C_CONTRIBUTE, refusal);
    }
    // Asks for the totals of the day after the contribution has gone out. Their message is the one
    // that `_refusalOf` names as the refusal, so this order matters.
    Connection.get().send(Protocol.C_2_S_PER_DAY_CONTRIBUTE, {});
    this.disposeSelf();
  }

  private _refusalOf(amount: number) {
    const before = this._givenToday;
    return {
      refusal: Protocol.S_2_C_PER_DAY_CONTRIBUTE,
      // A grown total proves that the contribution counted, so the technologies are loaded again
      // instead of a warning: 20 before and 30 now is a success, 20 and 20 is not. The callback
      // touches no nodes, as the dialog has been closed by then.
      onRefusal: (isCertain: boolean) => {
        if (this._givenToday > before) {
          // Some servers answer gold only with the total of the day.
          const { cropsId: crops_id } = role().crops;
          Connection.get().send(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY, { crops_id });
        } else if (isCertain) {
          warn(amount > 0 ? 'crops.refused' : 'dialog.cg.give.nothing');
        }
      },
    };
  }
}

const role = () => Account.get().role;
