import { Account } from '@/cache/account/Account';
import { prizesOf } from '@/cache/command/prizesOf';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Label, Node, Picture, RichText, ref } from '@/engine';
import { chanceOfSuccess, fitSlots } from '@/rules/dispatch';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ChosenHero } from './ChosenHero';
import type { CommandDispatchHeadItem } from './CommandDispatchHeadItem';
import { showArms } from './showArms';

/** Conditions and prizes of a task, with the chance of the selected generals. */
export class DispatchBoard extends UIItem {
  private _name = ref(Label, 'name');
  private _order = ref(Label, 'order');
  private _road = ref(Picture, 'road/picture');
  private _slots = ref(Node, 'headLayout');
  private _types = ref(Node, 'typeLayout');
  private _title = ref(RichText, 'title');
  private _rewards = ref(Node, 'rewardsLayout');
  private _wish = ref(Picture, 'rewardsLayout/node1/picture');

  show(task: DispatchTaskInfo): void {
    const { name, ident, order, scene, rewardRate } = task;
    const { material } = StaticData.instance;
    const { dispatchSkillReward: wish } = Account.get().role.command;
    this._name.text = name;
    this._name.node.color = ColorConfig.COMMAND_DISPATCH_TASK[ident - 1];
    this._order.text = order;
    this._road.path = `ui/scenes/dispatch/road/${scene}`;
    for (const [index, { count, more }] of prizesOf(task).entries()) {
      writeText(this._rewards, `node${index}/lb`, `×${count}`);
      writeText(this._rewards, `node${index}/more`, more > 0 ? `+${more}` : '');
    }
    this._wish.path = wish
      ? (material.getIconById(wish) ?? '')
      : `${VexaPath.IMAGES_UI}material/jrbd_020`;
    const thing = wish ? material.getMaterialNameById(wish) : getText('command.dispatch.8');
    writeText(this._rewards, 'node1/lbName', thing);
    const rate = `${rewardRate.toFixed(1)}%${getText('command.dispatch.4')}`;
    writeText(this._rewards, 'node1/lb0', rate);
  }

  /** Shows the selected generals, and the probability of the full reward in percent. */
  showChosen(
    { ident, generals }: DispatchTaskInfo,
    heroes: readonly CommandDispatchHeadItem[],
  ): number {
    const needs = generals.map(({ needType }) => needType);
    const fits = fitSlots(
      needs,
      heroes.map(({ arms }) => arms),
    );
    const chance = heroes.length && chanceOfSuccess(ident, fits.filter(Boolean).length);
    showArms(this._types, needs, fits);
    this._title.text = `${getText('gameshared.text12')}:<color=#00ff6c>${chance}%</c>`;
    for (const [index, slot] of this._slots.getComponentsInChildren(ChosenHero).entries()) {
      slot.node.active = index < ident;
      slot.show(heroes[index]);
    }
    return chance;
  }
}
