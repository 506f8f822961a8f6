/*
 * Offers a general many levels and rebirths in one request, paid with merit. The view opens with
 * the largest number of rebirths, and the two arrows move that number within its bounds. Each
 * change works out the way anew through wayUp, and its steps and merit are kept for the confirm
 * button, which sends them only if the player has enough. The server's answer closes the view.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Label, Node, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { highestLevel, wayUp } from '@/rules/drill';
import { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { warn } from '@/utils/warn';

const TOO_LITTLE = INK.loss;
const ENOUGH = 0x02693f;

/** Lifts a general who drills through many levels and rebirths at once, for merit. */
export class GeneralRapidDrillPopView extends UIView {
  private _level = ref(Label, 'container/node0/lbVal');
  private _rebirths = ref(Label, 'container/node1/lbVal');
  private _targetLevel = ref(Label, 'container/node2/lbVal');
  private _target = ref(Label, 'container/node3/lbVal');
  private _price = ref(Label, 'container/node4/lbVal');
  private _merit = ref(Label, 'container/node4/lbVal1');
  private _spDel = ref(Node, 'container/spDel');
  private _spAdd = ref(Node, 'container/spAdd');
  private _btnSure = ref(Node, 'container/btnSure');
  private _btnCancel = ref(Node, 'container/btnCancel');

  private _figure = ref(GeneralFigure, 'container/portrait');

  /**
   * An empty general until init puts the real one here, which must happen before start takes the
   * portrait from it.
   */
  private _generalData = new GeneralData();
  /** The steps to ask for, and their price in merit. */
  private _allLvl = 0;
  private _costNum = 0;

  override init(general: GeneralData): void {
    this._generalData = general;
    this._choose(Account.get().role.general.getMaxReincarnationTime());
  }

  override start(): void {
    super.start();
    this._spDel.on('touch-end', this._onDel, this);
    this._spAdd.on('touch-end', this._onAdd, this);
    this._figure.show(this._generalData.generalIconFile);
    this._btnSure.on('touch-end', this._onSure, this);
    this._btnCancel.on('touch-end', this.disposeSelf, this);
    this.hear(Protocol.S_2_C_SUDDLEN_RES, this.disposeSelf);
    // Meanwhile he learns, and the player earns and pays.
    this.on(EventEnum.GENERAL_UPDATE, this._showPrice);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showPrice);
  }

  /** Selected number of rebirths, read from the label. */
  private get _chosen(): number {
    // The label is the only store of this number, so its text must stay a bare number: with commas
    // or words in it, Number would give NaN.
    return Number(this._target.text);
  }

  private _onDel(): void {
    // The rebirths he already has are the floor: for a general with 0, a tap at 0 changes nothing.
    if (this._chosen > this._generalData.reincarnation_times) {
      this._choose(this._chosen - 1);
    }
  }

  private _onAdd(): void {
    if (this._chosen < Account.get().role.general.getMaxReincarnationTime()) {
      this._choose(this._chosen + 1);
    }
  }

  private _choose(rebirths: number): void {
    // The label must be set first, because _showPrice reads the number back from it through
    // _chosen.
    this._target.text = rebirths;
    this._showPrice();
  }

  private _showPrice(): void {
    const { level: lordLevel, geste } = Account.get().role;
    const { level, reincarnation_times } = this._generalData;
    const rate = StaticData.instance.types.getMaxLimitById(MAX_LIMIT.GENERAL_UP_EXP_RATE);
    // The way is counted from his present state, hence the new count after each update. Without an
    // entry for the limit, the rate is 1.
    const way = wayUp(this._generalData, this._chosen, lordLevel, rate?.value ?? 1);
    // Steps and merit come from the same call, so _onSure sends what belongs to the price on show.
    this._allLvl = way.steps;
    this._costNum = way.merit;
    this._level.text = level;
    this._rebirths.text = reincarnation_times;
    this._targetLevel.text = highestLevel(this._chosen, lordLevel);
    this._price.text = `/${withCommas(way.merit)}`;
    this._merit.text = geste;
    this._merit.node.color = geste < way.merit ? TOO_LITTLE : ENOUGH;
  }

  private _onSure(): void {
    // Exactly the price is enough: at 29,785, a player with 29,784 gets the warning and nothing is
    // sent.
    if (Account.get().role.geste < this._costNum) {
      warn('general.drill.tip.2');
      return;
    }
    ask(
      Protocol.C_2_S_SUDDEN_FLIGHT,
      {
        general_id: this._generalData.id,
        style: 0,
        sfType: RAPID_TYPE.GESTE,
        level: this._allLvl,
      },
      Protocol.S_2_C_SUDDLEN_RES,
    );
  }
}
