import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { PriceMark } from '@/core/common/PriceMark';
import { CHILD_CITY_QUALITY_TYPE as Quality } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, type PointerInput, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfCities } from '@/rules/childCity';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { cityRefusal } from '../refusals';
import { SchoolStage } from '../SchoolStage';
import { SpokenWords } from '../SpokenWords';
import { CitySlot } from './CitySlot';
import { governorLook } from './governorLook';

const FREE_REFRESHES = 1;

/** Three roads lead from home to three cities, of which a child chooses the one that it will govern. */
export class ChildCityListPanel extends SchoolStage {
  _slots = refs(CitySlot);

  override readonly scene = ref(Node, 'scene');
  private _choosePanel = ref(Node, 'scene/node0');
  private _enterPanel = ref(Node, 'scene/node1');
  private _governed = ref(CitySlot, 'scene/node1/tog0');
  private _kid = ref(KidFigure, 'scene/node0/kid');
  private _spoken = ref(SpokenWords, 'scene/node0/spoken');
  private _refreshNum = ref(Label, 'refreshNum');
  private _btnRefresh = ref(Node, 'btnRefresh');
  private _price = ref(PriceMark, 'btnRefresh');

  private _childData: ChildData | null = null;

  updateInfo(child: ChildData): void {
    const isOther = child !== this._childData;
    const cities = [child.selectedCityId, ...child.cityList].flatMap(
      (id) => StaticData.instance.childCity.getItemById(id) ?? [],
    );
    this._childData = child;
    if (child.selectedCityId > 0 && cities.length) {
      this._show(false);
      this._governed.show(cities[0]);
    } else if (cities.length) {
      this._show(true);
      this._updateChosePanel(child, cities, isOther);
    }
  }

  private _show(isChoosing: boolean): void {
    this._choosePanel.active = isChoosing;
    this._enterPanel.active = !isChoosing;
    this._btnRefresh.active = isChoosing;
    this._refreshNum.node.active = isChoosing;
  }

  private _updateChosePanel(child: ChildData, cities: ChildCityRow[], isOther: boolean): void {
    const { refreshCityNum: exchanges } = child;
    const free = Math.max(0, FREE_REFRESHES - exchanges);
    this._refreshNum.text = StringUtil.fillMarkers(getText('child.city.refreshNum'), free);
    this._price.show(priceOfCities(exchanges));
    const isNew = isOther || cities.some((city, index) => this._slots[index]?.city !== city);
    this._slots.forEach((slot, index) => {
      if (cities[index]) {
        slot.show(cities[index]);
      }
    });
    const great = cities.findLast(({ quality }) => quality >= Quality.QUALITY_3);
    if (isNew) {
      const best = cities.toSorted((one, other) => other.quality - one.quality)[0];
      this._choose(cities.indexOf(best));
      this._spoken.say(anyLine(great ? 'child.city.great' : 'child.city.leave'));
    }
    if (great && !UIManager.instance.isOpenOrDue(ViewModule.MESSAGE_BOX_VIEW)) {
      const news = StringUtil.fillMarkers(getText('wifeandson.advance.text23'), great.name);
      MessageBox.Show(news, '', null, null, '', '', ConsumeTipEnum.WITHOUT, true);
    }
  }

  /** The child points at the city that is looked at. */
  private _choose(chosen: number): void {
    this._slots.forEach((slot, index) => {
      slot.mark(index === chosen);
    });
    if (this._childData) {
      this._kid.show(governorLook(this._childData), 'point', 'laugh');
      this._kid.node.scaleX = this._kid.node.scaleY * (chosen === 0 ? -1 : 1);
    }
  }

  onCity({ currentTarget }: PointerInput): void {
    this._choose(this._slots.findIndex(({ node }) => node === currentTarget));
  }

  onChoose({ currentTarget }: PointerInput): void {
    const index = this._slots.findIndex(({ node }) => node === currentTarget.parent);
    const city = this._slots[index]?.city;
    if (city) {
      this._choose(index);
      UIManager.instance.open(ViewModule.CHILD_CITY_INFO_VIEW, city.ident);
    }
  }

  onEnter(): void {
    if (this._governed.city) {
      UIManager.instance.open(ViewModule.CHILD_CITY_VIEW);
    }
  }

  onDesc(): void {
    UIManager.instance.open(ViewModule.CHILD_CITY_DESC_VIEW);
  }

  _onRefreshClickEvent(): void {
    const child = this._childData;
    if (!child) {
      return;
    }
    const price = priceOfCities(child.refreshCityNum);
    if (Account.get().role.gold < price) {
      warn('cities.battle.text120');
      return;
    }
    const question = getText('wifeandson.advance.text16', price);
    const { EXPERIENCE_CITY_REFRESH } = ConsumeTipEnum;
    MessageBox.Show(
      question,
      '',
      () => this._exchange(child),
      null,
      '',
      '',
      EXPERIENCE_CITY_REFRESH,
    );
  }

  private _exchange({ pos }: ChildData): void {
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH,
      { pos },
      Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO,
      cityRefusal(pos),
    );
  }
}
