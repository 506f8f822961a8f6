/*
 * Shows the outcome of a war: one panel of values for each country, the top legions of the
 * player's country, and his own score and rank. Both start and onRaised draw through _show, the
 * latter after replacing the report that init stored. Countries are taken in the sequence of
 * inOrder, and a country's index there picks its emblem, score label and panel alike. Opening the
 * rewards passes the same report object on and closes this view.
 */
import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { PopView } from '@/core/common/PopView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { RewardLegionRankItem } from './RewardLegionRankItem';
import { type CountryReport, inOrder, WarLords, type WarReport } from './WarLords';

/** Values in the panel of a country, in their order. */
const VALUES = [
  'win_num',
  'failed_num',
  'atk_wall_num',
  'occupy_city_num',
  'occupied_city_num',
  'city_integral',
] as const satisfies readonly (keyof CountryReport)[];

/** State of a reward that can be claimed. */
const DUE = 1;

/** Results of a war for the countries, their best legions and the player. */
export class CountryWarResultView extends PopView {
  /** Seals by country id. */
  _countryIconAry: readonly string[] = [];
  /** Seals, scores and values of the three panels, the winner's first. */
  _emblems = refs(Picture);
  _integrals = refs(Label);
  _panels = refs(Node);
  _legionRankItems = refs(RewardLegionRankItem);

  private _lords = ref(WarLords, 'scene');
  private _legionsTxt = ref(Label, 'board/legions/label');
  private _integralTxt = ref(Label, 'board/integral_txt');
  private _rankTxt = ref(Label, 'board/rank_txt');
  private _timeDescTxt = ref(Label, 'board/time_desc_txt');
  private _redPoint = ref(Node, 'board/close_btn/red_point');

  private _report!: WarReport;

  override init(report: WarReport): void {
    this._report = report;
  }

  override start(): void {
    super.start();
    this._lords.show(this._report, true);
    this._show();
  }

  /** Shows a newer report. */
  override onRaised(report: WarReport): void {
    this._report = report;
    this._lords.show(report, false);
    this._show();
  }

  private _show(): void {
    const { rank, integral, has_reward, war_end_time } = this._report;
    for (const [index, country] of inOrder(this._report).entries()) {
      this._showCountry(country, index);
    }
    this._showLegions();
    countTo(this._integralTxt, integral, undefined, 0);
    // A rank of 0 or below means that the player has no place, so a text stands in for the number.
    this._rankTxt.text = rank > 0 ? rank : getText('newWorld.war.unranked');
    // The report gives seconds, while the formatter is handed milliseconds.
    this._timeDescTxt.text = getText('18024', DateTimeUtil.dateHourMin(war_end_time * 1000));
    // Only a due reward lights the point. After a claim in the reward view the same report holds
    // 2, so the point is off on return.
    this._redPoint.active = has_reward === DUE;
  }

  private _showCountry(country: CountryReport, index: number): void {
    // Country ids index the seals directly, without subtracting 1; an id without a seal gives an
    // empty path.
    this._emblems[index].path = this._countryIconAry[country.country_id] ?? '';
    countTo(this._integrals[index], country.battle_integral, inShort, 0);
    VALUES.forEach((name, row) => {
      // Labels are numbered from 1 by panel and row. For the second country (index 1) and
      // atk_wall_num (row 2) the name is rank_2_value_3. Changing the order of VALUES therefore
      // moves values to other labels, and a longer list needs more labels in the scene.
      const label = this._panels[index].find(`rank_${index + 1}_value_${row + 1}`);
      countTo(label!.getComponent(Label)!, country[name], undefined, 0);
    });
  }

  /** Shows the best legions of the player's country. */
  private _showLegions(): void {
    const { countryId } = Account.get().role;
    // Without an entry for the player's country, own is undefined and all legion rows are hidden.
    const own = this._report.battle_report_ary.find(({ country_id }) => country_id === countryId);
    const name = StaticData.instance.types.getCountryTypeById(countryId)?.name ?? '';
    this._legionsTxt.text = getText('newWorld.war.legions', name);
    this._legionRankItems.forEach((item, index) => {
      const legion = own?.top_legion_ary[index];
      // A row is hidden both when the list is too short for it and when its legion has an empty
      // name.
      item.node.active = Boolean(legion?.legion_name);
      if (legion) {
        item.rankIndex = index;
        item.legionInfo = legion;
      }
    });
  }

  onRewards(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_COUNTRY_WAR_REWARD_VIEW, this._report);
    this.disposeSelf();
  }
}
