/*
 * Takes a standing question past a queued request, a screen that replaces all, a change of text
 * and an empty text, and looks for its dialog after each.
 */
import { openTestStage, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { UIManager } from '../UIManager';
import { StandingQuestion } from './StandingQuestion';

const ui = UIManager.instance;

await openTestStage();

test('a standing question is neither dropped nor closed while it is due', async () => {
  const question = new StandingQuestion();
  const isThere = (text = 'back?') => ui.getView(ViewModule.MESSAGE_BOX_VIEW, text) !== null;
  const look = async (due = 'back?') => {
    question.keep(due, () => new MessageBoxOption(due));
    await settle();
  };

  // Another question waits behind a loading screen.
  ui.show(ViewModule.SETTING_VIEW, ViewShowType.REPLACE_ALL);
  ui.show(ViewModule.MESSAGE_BOX_VIEW, null, null, 'buy?');
  await look();
  await look();
  expect([isThere('buy?'), isThere()]).toEqual([true, true]);

  // This closes the question's dialog too, and settling alone does not bring it back: that takes
  // the next call of keep.
  ui.show(ViewModule.GIFT_TICKET_VIEW, ViewShowType.REPLACE_ALL);
  await settle();
  expect(isThere()).toBe(false);
  await look();
  expect(isThere()).toBe(true);

  // A changed text closes the former dialog before the new one is requested, so the two never
  // stand together.
  await look('wait?');
  expect([isThere(), isThere('wait?')]).toEqual([false, true]);
  await look('');
  expect(isThere('wait?')).toBe(false);
});
