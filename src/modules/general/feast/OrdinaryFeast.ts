import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { FEAST_COST_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, type Point, ProgressBar, ref, refs, withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { unitsOfFood } from '@/rules/feast';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { warn, warnOf } from '@/utils/warn';
import { bounceNumber } from '../drill/bounceNumber';
import { FeastDish } from './FeastDish';
import { FOODS, stockOf } from './stocks';

/** Seconds for which the bar of a level that has been gained stands full. */
const FULL = 0.3;

/** A feast with one kind of food, which makes up for all that a general lacks to his next army level. */
export class OrdinaryFeast extends UIItem {
  /** Dishes in the order of `FEAST_COST_TYPE`. */
  _dishes = refs(FeastDish);

  private _level = ref(Label, 'attrsNode/lvlLb');
  private _troop = ref(Label, 'attrsNode/attrLb1');
  private _nextTroop = ref(Label, 'attrsNode/attrLb2');
  private _feastPB = ref(ProgressBar, 'feastPB');
  private _pbLb = ref(Label, 'pbLb');
  private _nodeDesc = ref(Node, 'nodeDesc');

  private _general: GeneralData | null = null;
  /** The general of whom the server has been asked; 0 once it has answered. */
  private _askedId = 0;
  private _selectedType = -1;
  /** The player has chosen a food himself, or has feasted with the one that was offered. */
  private _hasChosen = false;
  /** Missing experience for the general's next level; null until the server has sent it. */
  private _leftExp: number | null = null;
  /** The bar still shows the level that has just been gained. */
  private _isFull = false;

  override start(): void {
    this._dishes.forEach((dish, type) => {
      dish.node.on('touch-start', () => this._onDish(type), this);
    });
    this._choose(FEAST_COST_TYPE.BUN);
    this.on(EventEnum.ROLE_LOAD, () => {
      this._askedId = 0;
    });
  }

  show(general: GeneralData): void {
    this._general = general;
    const { countrol_level: level, feast_data, id: general_id } = general;
    const troopAt = (at: number) => this._rowOf(at)?.troop ?? 0;
    this._level.text = level;
    this._troop.text = `+${withCommas(troopAt(level))}`;
    this._nextTroop.text = `+${withCommas(troopAt(level + 1))}`;
    this._showExperience();
    if (feast_data) {
      this._askedId = 0;
    } else if (this._askedId !== general_id) {
      this._askedId = general_id;
      Connection.get().send(Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO, { general_id });
    }
  }

  showStocks(): void {
    if (Account.get().role.general.costItemsData) {
      FOODS.forEach(({ stock }, type) => {
        this._dishes[type].showStock(stockOf(stock));
      });
    }
    this._showUnits();
  }

  /** Lets everybody see that the general has gained a level. */
  celebrate(place: Point): void {
    this._dishes[this._selectedType]?.serve(place);
    bounceNumber(this._level.node);
    bounceNumber(this._nextTroop.node);
    this._isFull = true;
    this._feastPB.progress = 1;
    this.scheduleOnce(() => {
      this._isFull = false;
      this._showExperience();
    }, FULL);
  }

  onExplain(): void {
    this._nodeDesc.active = true;
  }

  onExplained(): void {
    this._nodeDesc.active = false;
  }

  onFeast(): void {
    const { role } = Account.get();
    const general = role.general.getGeneralById(this._general?.id ?? 0);
    if (!general || this._leftExp === null) {
      return;
    }
    if (general.countrol_level + 1 > role.level) {
      warn('general.feast.tip');
      return;
    }
    const type = this._selectedType;
    const food = FOODS[type];
    const name = getText(food.name);
    const units = unitsOfFood(type, this._leftExp);
    if (stockOf(food.stock) < units) {
      warnOf(name + getText('dialog.awardNew.text5'));
      return;
    }
    const question = getText('dialog.epiphqny.text31', `${name}×${withCommas(units)}`);
    const feast = () => {
      this._hasChosen = true;
      ask(
        Protocol.C_2_S_REWARD_GENERAL,
        { general_id: general.id, type },
        Protocol.S_2_C_REWARD_GENERAL,
      );
    };
    MessageBox.Show(question, '', feast, null, '', '', ConsumeTipEnum.ONE_KEY_REWARD);
  }

  private _onDish(type: number): void {
    this._hasChosen = true;
    this._choose(type);
  }

  private _choose(type: number): void {
    this._selectedType = type;
    this._dishes.forEach((dish, index) => {
      dish.isChosen = index === type;
    });
  }

  private _showExperience(): void {
    const { countrol_level = 0, feast_data } = this._general ?? {};
    const needed = this._rowOf(countrol_level)?.exp ?? 0;
    this._leftExp = feast_data ? needed - feast_data.exp : null;
    this._pbLb.text = feast_data ? outOf(feast_data.exp, needed) : '';
    if (!this._isFull) {
      this._feastPB.progress = feast_data ? Math.min(1, feast_data.exp / needed) : 0;
    }
    this._showUnits();
  }

  private _showUnits(): void {
    const { _leftExp: missing } = this;
    FOODS.forEach(({ stock }, type) => {
      const units = missing === null ? null : unitsOfFood(type, missing);
      this._dishes[type].showUnits(units, stockOf(stock));
    });
    if (!this._hasChosen && missing !== null && !this._isEnough(this._selectedType, missing)) {
      this._offerFood(missing);
    }
  }

  /** Puts the light on the first food that he has enough of, if there is any. */
  private _offerFood(missing: number): void {
    const enough = FOODS.findIndex((_food, type) => this._isEnough(type, missing));
    if (enough >= 0) {
      this._choose(enough);
    }
  }

  private _isEnough(type: number, missing: number): boolean {
    const food = FOODS[type];
    return food !== undefined && stockOf(food.stock) >= unitsOfFood(type, missing);
  }

  private _rowOf(level: number) {
    return StaticData.instance.armiesLevel.getArmCostByLevel(level);
  }
}
