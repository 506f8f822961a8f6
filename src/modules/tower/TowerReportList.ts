/*
 * Turns each attack into a coloured line of rich text and keeps only a handful of them. add takes
 * the result and the id of the report, which the line needs to open the fight, and clear empties
 * the list.
 */
import { Account } from '@/cache/account/Account';
import { Component, instantiate, prefabRef, RichText } from '@/engine';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { GUARDIAN } from './TowerGuardItem';

const MOST_LINES = 6;
const LINK = 0xfff600;
const WON = 0x00ff6c;
const LOST = 0xff667c;

const paint = (colour: number, key: string) => StringUtil.rich(getText(key), colour);

/** List of the attacks on a floor, the latest on top; a tap on a line shows the fight. */
export class TowerReportList extends Component {
  _reportItem = prefabRef();

  add(guard: number, reportId: string, isWon: boolean): void {
    const lines = this.node.children;
    // With six lines there, the last child, which is the oldest, makes room for the new one.
    if (lines.length >= MOST_LINES) {
      // The list stands in the order of the drawing.
      lines.at(-1)?.destroy();
    }
    const colour = isWon ? WON : LOST;
    // Guards are counted from 0, so guard 2 is written as 3; the guardian has a name without a
    // number.
    const name =
      guard === GUARDIAN
        ? getText('tower.enter.notice33')
        : `${getText('tower.enter.notice37')}${guard + 1}`;
    const end = isWon ? 'tower.enter.notice35' : 'tower.enter.notice36';
    const line = instantiate(this._reportItem);
    const text = line.getComponent(RichText);
    if (text) {
      const attack = paint(colour, 'tower.enter.notice32');
      text.text = `${paint(LINK, 'tower.enter.notice34')}${attack}[${name}]${paint(colour, end)}`;
    }
    line.name = reportId;
    line.on('touch-end', () => this._onReportItemClick(reportId));
    // One below the lowest zIndex puts the line on top: after -3, -2 and -1 comes -4. The 0 serves
    // an empty list, where Math.min would otherwise give Infinity.
    this.node.addChild(line, Math.min(0, ...lines.map(({ zIndex }) => zIndex)) - 1);
  }

  clear(): void {
    this.node.destroyChildren();
  }

  private _onReportItemClick(reportId: string): void {
    if (reportId) {
      Account.get().role.battle.showBattle(reportId);
    }
  }
}
