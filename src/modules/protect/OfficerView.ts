/*
 * Fills the panel of the office that the player's prestige gives him, with its rates and salary
 * beside those of the next office. SalaryView holds the drawing of the salary: it calls
 * _showSalary when the server reports on the salary, and the resource event calls it again when
 * amounts change. Each pass reads the role and the office table afresh, so no office is stored
 * between passes. The helpers below the class turn an office into the line about its gain.
 */
import { Account } from '@/cache/account/Account';
import { countryOf } from '@/config/CountryConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, Node, Picture, ref } from '@/engine';
import type { OfficerRow } from '@/static_data/PrestigeConfigJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { percentOf } from '@/utils/percentOf';
import { SalaryView } from './SalaryView';

const rate = (share: number) => `${percentOf(share)}%`;

/** The office that the player's prestige has brought him, what the next one adds, and the salary. */
export class OfficerView extends SalaryView {
  private _flag = ref(Picture, 'flag');
  private _name = ref(Label, 'panel/info_item');
  private _prestige = ref(Label, 'panel/info_item1');
  private _attack = ref(Label, 'panel/info_item2');
  private _defence = ref(Label, 'panel/info_item3');
  private _salary = ref(Label, 'panel/info_item4/value');
  private _jade = ref(Label, 'panel/info_item4/value1');
  private _next = ref(Node, 'panel/next');
  private _nextName = ref(Label, 'panel/next/up_info_item');
  private _nextAttack = ref(Label, 'panel/next/up_info_item1');
  private _nextPrestige = ref(Label, 'panel/next/up_info_item2');
  private _nextDefence = ref(Label, 'panel/next/up_info_item3');
  private _nextSalary = ref(Label, 'panel/next/salary');
  private _nextJade = ref(Label, 'panel/next/jade');
  private _nextGain = ref(Label, 'panel/next/up_info_item4');
  private _btnSalary = ref(Button, 'panel/btn_getfl');

  override onLoad(): void {
    super.onLoad();
    this._flag.path = `ui/scenes/nobility/flag/${countryOf(Account.get().role.countryId).name}`;
    // Prestige comes and goes while the player looks at what it brings.
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showSalary);
    this._showSalary();
  }

  protected get _office(): OfficerRow | undefined {
    return StaticData.instance.prestigeConfig.getOfficerByPrestige(Account.get().role.prestige);
  }

  protected get _salaryButtons(): Node[] {
    return [this._btnSalary.node];
  }

  protected _showSalary(): void {
    const { _office: office } = this;
    const { prestige, assistant } = Account.get().role;
    this._name.text = office?.name ?? getText('dialog.official.temp1');
    this._prestige.text = prestige;
    this._attack.text = office ? rate(office.atkDamageRate) : NOTHING;
    this._defence.text = office ? rate(office.defDamageRate) : NOTHING;
    this._salary.text = office?.salary ?? NOTHING;
    // Zero jade becomes a dash too, hence || here, while ?? above leaves a salary of 0 as a
    // number.
    this._jade.text = office?.jade || NOTHING;
    // Three things must hold: an office, a salary not yet drawn by the server's word, and an
    // assistant who has not drawn it.
    this._btnSalary.interactable =
      office !== undefined && this._isSalaryDue && !assistant.isDrawSalary;
    // The flag asks for the office after the held one; at the top there is none, and the panel of
    // the next office is hidden.
    this._showNext(StaticData.instance.prestigeConfig.getOfficerByPrestige(prestige, true));
  }

  private _showNext(office: OfficerRow | undefined): void {
    this._next.active = office !== undefined;
    if (office) {
      this._nextName.text = office.name;
      this._nextPrestige.text = office.prestige;
      this._nextAttack.text = rate(office.atkDamageRate);
      this._nextDefence.text = rate(office.defDamageRate);
      this._nextSalary.text = office.salary;
      this._nextJade.text = office.jade || NOTHING;
      this._nextGain.text = gainOf(office) || NOTHING;
    }
  }
}

const NOTHING = '—';

/** Gain of an office: more fields or mines, or a new general. */
function gainOf({ name, Function: functions, Recruit: recruits }: OfficerRow): string {
  // Functions go before recruits: an office with both shows just its first function.
  const [first] = functions ?? [];
  if (first) {
    return `${name}${getText(`dialog.official.func${first.funcType}`)}${first.value}`;
  }
  const { countryId } = Account.get().role;
  const offer = recruits?.find(({ countryType }) => countryType === countryId);
  // Without an offer for this country the search runs with id 0; when no row is found the result
  // is empty, which _showNext shows as a dash.
  const general = StaticData.instance.general.getItemById(offer?.generalId ?? 0);
  return general ? `${name}${getText('dialog.official.func5')}:${general.name}` : '';
}
