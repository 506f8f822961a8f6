/*
 * Offers the orders for one city and carries them out by requests, by opening views or through the
 * player's new world data. `show` has to set the city first, because the updates and handlers read
 * it. Events then refresh the buttons for the same city. An open war turns off the peace orders
 * and allows gathering, while attacking, defending and watching wait until the war is being
 * fought.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { NEW_WORLD_LEGION_POS } from '@/core/enum/NewWorldEnum';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref } from '@/engine';
import { goToCity } from '@/modules/new_world/ways';
import { Protocol } from '@/network/protocol/Protocol';
import type { NewWorldCityData } from '@/static_data/NewWorldCityData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { COMMON, LEADER } = NEW_WORLD_LEGION_POS;

/**
 * Opacity of a war button that cannot be used, where 255 is opaque.
 */
const UNUSABLE = 160;

/** Buttons for a city of the new world, for the player or his legion. */
export class CityOrders extends UIItem {
  private _attackBtn = ref(Button, 'attackBtn');
  private _defendBtn = ref(Button, 'defendBtn');
  private _watchBtn = ref(Button, 'row/watchBtn');
  private _assembleBtn = ref(Node, 'row/assembleBtn');
  private _countBg = ref(Node, 'row/assembleBtn/countBg');
  private _timeCount = ref(Label, 'row/assembleBtn/countBg/timeCount');
  private _toCityBtn = ref(Button, 'row/toCityBtn');
  private _moveInBtn = ref(Button, 'row/moveInBtn');
  private _spyBtn = ref(Button, 'row/spyBtn');
  private _patrolBtn = ref(Button, 'row/patrolBtn');
  private _transportBtn = ref(Button, 'row/transportBtn');

  private _city!: NewWorldCityData;
  private _cityId = 0;
  /**
   * The last callback decides the whole assemble state anew, so the countdown is hidden or kept
   * according to the current `assembleCd`.
   */
  private readonly _assembleCdLeft = new CountDown(
    this,
    (left) => this._showAssembleTime(left),
    () => this._updateAssembleState(),
  );

  /**
   * A new gathering place touches only the assemble button, while news of the legion can change
   * every button's state.
   */
  override start(): void {
    this.on(EventEnum.NEW_WORLD_SET_ASSEMBLE, this._updateAssembleState);
    this.on(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, this._update);
  }

  show(city: NewWorldCityData, cityId: number): void {
    this._city = city;
    this._cityId = cityId;
    this._update();
  }

  /** Updates the buttons when the legion has moved or the player's post has changed. */
  private _update(): void {
    this._resetUiState();
    this._updateAssembleState();
  }

  /**
   * Compares countries, not legions: a city held by another legion of the player's country counts
   * as own.
   */
  private get _isOwn(): boolean {
    return this._city.countryId === Account.get().role.countryId;
  }

  /**
   * Own cities show defend and patrol, others attack and spy. Example: in an own, attackable city
   * with `isWarOpening` true but `isWarFighting` still false, defend and watch are dimmed, and the
   * ways into the city, moving in and patrol are off as well.
   */
  private _resetUiState(): void {
    const { isWarFighting, isWarOpening } = Account.get().role.newWorld;
    const { canAttack } = this._city;
    const isOwn = this._isOwn;
    this._attackBtn.node.active = !isOwn;
    this._defendBtn.node.active = isOwn;
    for (const button of [this._attackBtn, this._defendBtn, this._watchBtn]) {
      this._setBtnEnable(button, isWarFighting && canAttack);
    }
    this._spyBtn.node.active = !isOwn;
    this._patrolBtn.node.active = isOwn;
    this._toCityBtn.interactable = !isWarOpening;
    this._moveInBtn.interactable = !isWarOpening && this._checkShowMoveBtn();
    this._spyBtn.interactable = !isWarOpening;
    this._patrolBtn.interactable = !isWarOpening && canAttack;
    this._transportBtn.interactable = false;
  }

  /**
   * War buttons are switched by `enabled` and dimmed by hand, unlike the peace buttons, which use
   * `interactable`.
   */
  private _setBtnEnable(button: Button, isUsable: boolean): void {
    button.enabled = isUsable;
    button.node.opacity = isUsable ? 255 : UNUSABLE;
  }

  // War

  /** Opens the battlefield to attack or to defend, once the player's troop is there. */
  onFight(): void {
    // Handed over as a callback, and called directly only if `checkAutoFight` returns false;
    // otherwise the fight would be started twice.
    const fight = () => this._attackCityCallback();
    if (!Account.get().role.newWorld.checkAutoFight(fight)) {
      fight();
    }
  }

  /**
   * The troop's place decides: on a march the player gets only a hint, in this city the
   * battlefield opens, and from elsewhere the troop is sent here. With `_cityId` 7 and `curCityId`
   * 3, for example, the call is `moveToCity(7)`. The city's info view closes in all three cases.
   */
  private _attackCityCallback(): void {
    const { newWorld } = Account.get().role;
    if (newWorld.isMarching) {
      inform('newworld.countrywar.info8');
    } else if (newWorld.curCityId === this._cityId) {
      UIManager.instance.open(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW, this._cityId);
    } else {
      newWorld.moveToCity(this._cityId);
    }
    this._close();
  }

  onWatch(): void {
    // Does not ask where the troop is; the additional `true` sets this call apart from the one for
    // fighting.
    UIManager.instance.open(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW, this._cityId, true);
    this._close();
  }

  private _close(): void {
    UIManager.instance.hide(ViewModule.NEW_WORLD_CITY_INFO_VIEW);
  }

  // Gathering place

  private _updateAssembleState(): void {
    const { isWarOpening, hasLegion, legionPosition, assembleCd } = Account.get().role.newWorld;
    // `legionPosition` counts only together with `hasLegion`, and any post other than the common
    // one is enough.
    const isOfficer = hasLegion && legionPosition !== COMMON;
    this._assembleBtn.active = isWarOpening && this._city.canAttack && isOfficer;
    // The result of `run` decides whether the countdown is visible, and `onAssemble` relies on
    // that visibility.
    this._countBg.active = this._assembleCdLeft.run(assembleCd);
  }

  private _showAssembleTime(left: number): void {
    this._timeCount.text = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.COLON, false);
  }

  onAssemble(): void {
    // The visible countdown serves as the sign that gathering must wait, and its label supplies
    // the time for the warning.
    if (this._countBg.active) {
      warn('newWorld.city.assemble.wait', this._timeCount.text);
      return;
    }
    // City and name are taken before the question opens, since `show` may switch this item to
    // another city before the player or the server answers.
    const { _cityId: city_id } = this;
    const { name } = this._city;
    MessageBox.Show(getText('newWorld.city.assemble.ask', name), '', () => {
      const { C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY } = Protocol;
      ask(C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id }, S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, {
        onAnswer: (answer) => {
          // Success means that the answer names the requested city; any other id is reported as a
          // refusal.
          if (answer.city_id === city_id) {
            inform('newWorld.city.assemble.done', name);
          } else {
            warn('newWorld.city.assemble.refused');
          }
        },
      });
    });
  }

  // Peace

  onToCity(): void {
    goToCity(this._cityId);
  }

  /** Whether the player commands a legion that can move to this city. */
  private _checkShowMoveBtn(): boolean {
    // Needs the leader's post, a city of the own country, a legion that has not moved yet and a
    // target other than its present home.
    const { hasLegion, legionPosition, isLegionMoved, myCityId } = Account.get().role.newWorld;
    const isCommander = hasLegion && legionPosition === LEADER;
    return this._isOwn && isCommander && !isLegionMoved && myCityId !== this._cityId;
  }

  onMoveIn(): void {
    const question = getText('newWorld.city.movein.ask', this._city.name);
    MessageBox.Show(question, '', () => this._moveIn());
  }

  private _moveIn(): void {
    // Checked again, because the war may have opened after the button was enabled, while the
    // question waited.
    if (Account.get().role.newWorld.isWarOpening) {
      inform('newWorld.city.hint5');
      return;
    }
    // Kept for the comparison below, which runs only when the answer arrives.
    const { _cityId: city_id } = this;
    const { name } = this._city;
    const { C_2_S_NEWWORLD_MOVEIN_CITY, S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY } = Protocol;
    ask(C_2_S_NEWWORLD_MOVEIN_CITY, { city_id }, S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY, {
      onAnswer: (answer) => {
        if (answer.city_id === city_id) {
          inform('newWorld.city.movein.done', name);
        } else {
          warn('newWorld.city.movein.refused');
        }
      },
    });
  }

  onSpy(): void {
    Account.get().role.newWorld.spy.send(this._cityId);
  }

  onPatrol(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_SEARCH_SPY_VIEW, this._cityId);
  }
}
