/*
 * Shows the details of one card's gift, either a general or a piece of equipment. initInfo looks
 * up the gift's row, fills labels that both kinds share and keeps the general's row for later. The
 * skill and insight handlers build what they open from that kept row, so initInfo has to run
 * before they are of use.
 */
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { GeneralData } from '@/static_data/GeneralData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { type Gift, giftOf, isEquipmentCard } from './cardGift';

/**
 * Pairs in the order of the rows on screen; a row that gets an empty title is hidden.
 */
type Attributes = readonly (readonly [title: string, value: string | number])[];

/** Tells of the general, or the equipment, that a card gives. */
export class TowerGeneralRightInfo extends View {
  private _quality = ref(KitSprite, 'head/quality');
  private _icon = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _attributeList = ref(Node, 'attribute_list');
  private _info = ref(Label, 'info');
  private _btnSkill = ref(Button, 'btn_skill');
  private _insightBtn = ref(Node, 'insightBtn');

  /**
   * Null while equipment is shown. The button handlers read it at the moment of the tap, so it
   * must belong to the card shown last.
   */
  private _general: GeneralRow | null = null;

  initInfo(card: Gift): void {
    const gift = giftOf(card);
    const { general } = StaticData.instance;
    const isEquipment = isEquipmentCard(card);
    // Set before the attributes, the skill and the insight button, which all read it further down.
    this._general = isEquipment ? null : general.getItemById(card.generalId);
    // A gift without a table row falls back to quality 0 and blank texts, so the name and info of
    // the card shown before do not linger.
    this._quality.part = `ui/kit/cells/${gift?.qualityType ?? 0}`;
    showAsyncImage(this._icon, picturePath(gift?.icon));
    this._name.text = gift?.name ?? '';
    this._name.node.color = QUALITY_INK[gift?.qualityType ?? 0];
    this._info.text = gift?.Content?.[0]?.content ?? '';
    this._showAttributes(isEquipment ? describeItem(card.eqId) : describeGeneral(this._general));
    const skill = StaticData.instance.skill.getSkillById(this._general?.skillId ?? 0);
    this._btnSkill.node.active = Boolean(skill);
    CCUtil.btnName(this._btnSkill, skill?.name ?? '');
    // A missing general or nextId counts as 0, which hides the button; equipment therefore never
    // offers insight.
    this._insightBtn.active = (this._general?.nextId ?? 0) > 0;
  }

  private _showAttributes(attributes: Attributes): void {
    // Walks the rows of the scene, not the attributes. With four rows and the two pairs of an
    // item, rows 2 and 3 get the blank pair and are switched off. Pairs beyond the last row would
    // be dropped.
    for (const [index, row] of this._attributeList.children.entries()) {
      const [title, value] = attributes[index] ?? ['', ''];
      row.active = title !== '';
      writeText(row, 'row', title);
      writeText(row, 'value', value);
    }
  }

  onSkill(): void {
    const { skillId: skill_id = 0, ident = 0 } = this._general ?? {};
    UIManager.instance.open(ViewModule.GENERAL_SKILL_INFO_VIEW, { skill_id }, ident);
  }

  onInsight(): void {
    const general = new GeneralData();
    // The record is new and gets nothing but the id from here, taken from the row's ident.
    general.id = this._general?.ident ?? 0;
    UIManager.instance.open(ViewModule.GENERAL_INSIGHT_VIEW, general);
  }
}

function describeGeneral(general: GeneralRow | null): Attributes {
  // The defaults serve a null general as well as undefined fields: each then reads 0, and its row
  // still shows because the title is set.
  const { leader = 0, strength = 0, intellect = 0, soldierNum = 0 } = general ?? {};
  return [
    [getText('general.attr.leader'), leader],
    [getText('general.attr.attack'), strength],
    [getText('general.attr.mental'), intellect],
    [getText('general.attr.soldiers'), soldierNum],
  ];
}

function describeItem(id: number): Attributes {
  const { effectName, effectJsonVal, needLvl } = EquipmentData.ofKind(id);
  return [
    [effectName, effectJsonVal],
    [getText('tower.generalChoose.need'), needLvl],
  ];
}
