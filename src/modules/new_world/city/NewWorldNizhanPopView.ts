/*
 * Shows the ladder of buffs open to a country and marks the step it has reached. onLoad creates
 * one step per buff, and _fill later finds them by the same index, so the steps must exist before
 * the first filling. The view is filled when it is enabled and again when the country's score icon
 * changes.
 */
import { Account } from '@/cache/account/Account';
import { countryOf } from '@/config/CountryConfig';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, Picture, prefabRef, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { NizhanStep } from './NizhanStep';

/** Buffs that a country can reach by its victories, with the present one. */
export class NewWorldNizhanPopView extends UIView {
  _step = prefabRef();

  private _field = ref(Picture, 'root/view/field');
  private _lbName = ref(Label, 'root/lbName');
  private _lbEff = ref(RichText, 'root/lbEff');
  private _steps = ref(Node, 'root/steps');

  override onLoad(): void {
    super.onLoad();
    const country = countryOf(Account.get().role.countryId).name;
    this._field.path = `ui/scenes/war_result/field/${country}`;
    for (const _buff of StaticData.instance.redlandCityBuff.buffs) {
      this._steps.addChild(instantiate(this._step));
    }
  }

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON, this._fill);
  }

  override onEnable(): void {
    super.onEnable();
    this._fill();
  }

  private _fill(): void {
    const { redlandCityBuff } = StaticData.instance;
    const { ownBuff } = Account.get().role.newWorld;
    const buff = redlandCityBuff.getBuffById(ownBuff);
    // Without a buff for this id the upper texts stay as they were, while the loop below still
    // runs and marks no step, unless an ident equals ownBuff.
    if (buff) {
      this._lbName.text = buff.name;
      this._lbEff.text = getText('newWorld.pop.nizhan.label0', buff.value);
    }
    for (const [index, step] of redlandCityBuff.buffs.entries()) {
      // Children and buffs are matched by position, so another child put in front under root/steps
      // would shift the steps.
      const item = this._steps.children[index].getComponent(NizhanStep);
      item?.show(step, step.ident === ownBuff);
    }
  }
}
