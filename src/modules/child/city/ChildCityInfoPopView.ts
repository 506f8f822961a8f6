/*
 * Shows a city with its three prices and sends the player's choice of it for the current child.
 * init has to store the id before onLoad runs, because onLoad looks the city up and fills the
 * labels once. onEnter uses the same id, but takes the child that is current at the moment of the
 * press.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { Label, Picture, RichText, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { quarterCosts } from '@/rules/childCity';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { cityRefusal } from '../refusals';
import { cityLook } from './cityLook';

/** Card of a city with the price of each quarter. */
export class ChildCityInfoPopView extends UIView {
  _costs = refs(Label);

  private _title = ref(Label, 'bg/title');
  private _city = ref(Picture, 'bg/city');
  private _spDesc = ref(RichText, 'bg/spDesc');

  private _cityId = 0;

  override init(cityId: number): void {
    this._cityId = cityId;
  }

  override onLoad(): void {
    super.onLoad();
    const city = StaticData.instance.childCity.getItemById(this._cityId);
    if (!city) {
      return;
    }
    const { rewardResource: held } = Account.get().role;
    const { amber, sapphire, langyaJade } = quarterCosts(city.quality);
    // The order must match the labels in _costs; a label without a pair here would throw in the
    // loop below.
    const costs = [
      [amber, held.amber],
      [sapphire, held.sapphire],
      [langyaJade, held.langyaJade],
    ];
    this._title.text = city.name;
    this._city.path = `images/CityIcon/${cityLook(city).icon}`;
    this._spDesc.text = city.desc;
    this._costs.forEach((label, index) => {
      const [cost, has] = costs[index];
      label.text = String(cost);
      // A stock equal to the price is enough: 50 held for a price of 50 is still gold.
      label.node.color = has < cost ? INK.loss : INK.gold;
    });
  }

  onEnter(): void {
    const child = Account.get().role.child.curChildInfo;
    if (!child) {
      return;
    }
    const { pos } = child;
    const { refusal, onRefusal } = cityRefusal(pos);
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
      { pos, cityId: this._cityId },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
      {
        refusal,
        // Wraps the shared handler instead of replacing it: the usual handling runs first, then
        // the card closes, whether or not the refusal is certain.
        onRefusal: (isCertain) => {
          onRefusal(isCertain);
          this.disposeSelf();
        },
      },
    );
  }
}
