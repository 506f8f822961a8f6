import { VexaPath } from '@/config/VexaPath';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { Layout, Node, RichText, ref, refs, Sprite, type Tween, withCommas } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import type { MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { SidePanel, sideOfWindow } from './SidePanel';

/** Height of its lower edge, unless the upper one would cover the way out. */
const HEIGHT = 57;
const HIGHEST = 298;
/** Margin above and below the text. */
const PADDING = 14;
const SLIDE = 0.4;
/** Colours of what a line speaks of, and of how much it is. */
const NAME = 0xfeffaa;
const VALUE = 0x71fe6a;

/** A share of 0.0525 as 5.25. */
const percent = (share: number) => Math.round(share * 10_000) / 100;

/** Tells what is special about the enemy's troop; slides in by itself, and out and in by its arrow. */
export class FormationEnemyInfo extends SidePanel {
  _cells = refs(Sprite);

  private _layout = ref(Layout, 'layout');
  private _fastSkill = ref(Node, 'layout/fast_skill_info');
  private _enemySkill = ref(Node, 'layout/enemy_skill_info');
  private _buffs = ref(Node, 'layout/buff_info');
  private _attributes = ref(Node, 'layout/attr_info');
  private _arrowBtn = ref(Node, 'arrow_btn');

  private _troopInfo: MapTroopRow | null = null;
  private _campaignInfo: Pick<CampaignRow, 'Buffs'> | null = null;
  private _isStart = false;
  /** Descriptions of the buffs by cell. */
  private _tooltips: readonly string[] = [];

  set troopInfo(value: MapTroopRow) {
    this._troopInfo = value;
    this._refresh();
  }

  set campaignInfo(value: Pick<CampaignRow, 'Buffs'>) {
    this._campaignInfo = value;
    this._refresh();
  }

  override start(): void {
    this._isStart = true;
    this.node.x = sideOfWindow();
    for (const [index, { node }] of this._cells.entries()) {
      node.on('touch-end', () => informOf(this._tooltips[index] ?? ''));
    }
    this._refresh();
    this.scheduleOnce(() => this._onArrowBtn());
  }

  protected override slide(movement: Tween, isOpen: boolean): Tween {
    return movement.to(SLIDE, { x: isOpen ? sideOfWindow() - this.node.width : sideOfWindow() });
  }

  // Texts

  private _refresh(): void {
    if (!this._isStart || !this._troopInfo || !this._campaignInfo) {
      return;
    }
    const troop = this._troopInfo;
    const shown = [
      tell(this._fastSkill, (troop.fastAttack ?? 0) > 0 ? getText('bug.other62') : ''),
      tell(this._enemySkill, describeSkill(troop.masterSkill ?? 0)),
      this._showBuffs(this._campaignInfo),
      tell(this._attributes, describeSouls(troop)),
    ];
    this.node.active = shown.includes(true);
    this._layout.updateLayout();
    this.node.height = this._layout.node.height + 2 * PADDING;
    this.node.y = Math.min(HEIGHT, HIGHEST - this.node.height);
    this._arrowBtn.y = this.node.height / 2;
  }

  private _showBuffs({ Buffs }: Pick<CampaignRow, 'Buffs'>): boolean {
    const buffs = (Buffs?.[0]?.Buff ?? []).slice(0, this._cells.length).flatMap(({ buffType }) => {
      const row = StaticData.instance.types.getTypeInfoById(buffType ?? 0, TypeXmlEnum.BUFF);
      return row?.buffIcon ? row : [];
    });
    this._tooltips = buffs.map(({ tooltip }) => tooltip);
    for (const [index, cell] of this._cells.entries()) {
      const icon = buffs[index]?.buffIcon.replace(/\.\w+$/, '').toUpperCase();
      cell.node.active = icon !== undefined;
      showAsyncImage(cell, icon ? VexaPath.IMAGES_RES_TYPE + icon : '');
    }
    this._buffs.active = buffs.length > 0;
    return buffs.length > 0;
  }
}

/** Shows a section with this text; one without is hidden. Gives whether it is seen. */
function tell(section: Node, text: string): boolean {
  section.active = text !== '';
  const label = section.getComponentInChildren(RichText);
  if (label) {
    label.text = text;
  }
  return section.active;
}

function describeSkill(id: number): string {
  const skill = id > 0 ? StaticData.instance.skill.getSkillById(id) : null;
  return skill
    ? getText('bug.other61') + StringUtil.rich(`${skill.name}:`, NAME) + skill.tooltip
    : '';
}

/**
 * Description of the bonuses by weapon souls. An enemy has all of them or none; of the last two,
 * one.
 */
function describeSouls(troop: MapTroopRow): string {
  const { dragonSoul = 0, basaltSoul = 0, rosefinchSoul = 0, tigerSoul = 0, rocSoul = 0 } = troop;
  const [guardian, defence] = tigerSoul > 0 ? [7, tigerSoul] : [9, rocSoul];
  if ([dragonSoul, basaltSoul, rosefinchSoul, defence].some((soul) => soul <= 0)) {
    return '';
  }
  return [
    [5, 65, `+${percent(dragonSoul)}%`],
    [6, 66, `+${withCommas(rosefinchSoul)}`],
    [guardian, 67, `+${withCommas(defence)}`],
    [8, 68, `-${percent(basaltSoul)}%`],
  ]
    .map(([name, text, value]) => {
      const label = StringUtil.rich(`${getText(`lk.army${name}`)}：`, NAME);
      return `${label}${getText(`bug.other${text}`)}${StringUtil.rich(value, VALUE)}`;
    })
    .join('\n');
}
