/*
 * Offers cities to a child that has none yet, or shows the one it governs. updateInfo stores the
 * child, turns its city ids into rows and picks one of the two displays; a choice also schedules
 * the news of a great city. The refresh button asks for other cities after a check of the gold and
 * a confirmation. The request itself draws nothing: a new choice appears with the next call of
 * updateInfo.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { PriceMark } from '@/core/common/PriceMark';
import { CHILD_SECTION, CHILD_CITY_QUALITY_TYPE as Quality } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfCities } from '@/rules/childCity';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { cityRefusal } from '../refusals';
import { SchoolStage } from '../SchoolStage';
import { Valley } from './Valley';

const FREE_REFRESHES = 1;
/** Seconds for which the server may still send another stage of the child. */
const NEWS_DELAY = 0.4;

/** Choice of the city that a child will govern, among three. */
export class ChildCityListPanel extends SchoolStage {
  override readonly scene = ref(Node, 'scene');
  /**
   * The same node as scene, taken here as its Valley component.
   */
  private _valley = ref(Valley, 'scene');
  private _refreshNum = ref(Label, 'refreshNum');
  private _btnRefresh = ref(Node, 'btnRefresh');
  private _price = ref(PriceMark, 'btnRefresh');

  private _childData: ChildData | null = null;
  private _great?: ChildCityRow;

  updateInfo(child: ChildData): void {
    // The selected id goes first, so that cities[0] is the governed city below. An id without a
    // row gives an empty array, which flatMap drops.
    const cities = [child.selectedCityId, ...child.cityList].flatMap(
      (id) => StaticData.instance.childCity.getItemById(id) ?? [],
    );
    this._childData = child;
    // If no id has a row, the panel keeps what it showed before.
    if (cities.length) {
      const isChoosing = child.selectedCityId === 0;
      this._btnRefresh.active = isChoosing;
      this._refreshNum.node.active = isChoosing;
      if (isChoosing) {
        this._updateChosePanel(child, cities);
      } else {
        this._valley.showGoverned(cities[0]);
      }
    }
  }

  private _updateChosePanel(child: ChildData, cities: readonly ChildCityRow[]): void {
    const { refreshCityNum: exchanges } = child;
    // No exchange yet gives 1 - 0 = 1 free; after three, 1 - 3 = -2 is raised to 0.
    const free = Math.max(0, FREE_REFRESHES - exchanges);
    this._refreshNum.text = markedText('child.city.refreshNum', free);
    this._price.show(priceOfCities(exchanges));
    this._valley.showChoice(child, cities);
    // Takes the last great city if there are several; undefined if there is none, which keeps
    // _tellGreat silent.
    this._great = cities.findLast(({ quality }) => quality >= Quality.QUALITY_3);
    // Drops a pending call, so quick updates restart the delay instead of stacking several
    // messages.
    this.unschedule(this._tellGreat);
    this.scheduleOnce(this._tellGreat, NEWS_DELAY);
  }

  /** Tells of a great city, unless the child was here only on its way home. */
  private readonly _tellGreat = (): void => {
    // Judged after the delay from the stored child, whose section may have moved on since the call
    // was scheduled.
    const isChoosing = this._childData?.section === CHILD_SECTION.TEN;
    if (this._great && isChoosing && !UIManager.instance.isOpenOrDue(ViewModule.MESSAGE_BOX_VIEW)) {
      const news = markedText('wifeandson.advance.text23', this._great.name);
      MessageBox.Show(news, '', null, null, '', '', ConsumeTipEnum.WITHOUT, true);
    }
  };

  onDesc(): void {
    UIManager.instance.open(ViewModule.CHILD_CITY_DESC_VIEW);
  }

  _onRefreshClickEvent(): void {
    const child = this._childData;
    if (!child) {
      return;
    }
    // The same rule as for the price mark, so the question quotes what the button shows. A price
    // of 0 passes even without gold.
    const price = priceOfCities(child.refreshCityNum);
    if (Account.get().role.gold < price) {
      warn('cities.battle.text120');
      return;
    }
    const question = getText('wifeandson.advance.text16', price);
    const { EXPERIENCE_CITY_REFRESH: tip } = ConsumeTipEnum;
    MessageBox.Show(question, '', () => this._exchange(child), null, '', '', tip);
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
