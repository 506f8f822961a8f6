/*
 * Lists the book views as stops of a tour: some are reached by a tap in an earlier view, others
 * are opened directly with the arguments in `with`.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_MILITARY_BOOK' },
  { see: 'MILITARYBOOK_SKILL', from: 'MOUDLE_MILITARY_BOOK', tap: 'showskill' },
  { see: 'MILITARYBOOK_RANKUP', from: 'MOUDLE_MILITARY_BOOK', tap: 'up_btn' },
  { see: 'MILITARYBOOK_LEVELUP', with: [2, 2, 4, 300] },
  { see: 'MILITARYBOOK_EXCHANGE', from: 'MOUDLE_MILITARY_BOOK', tap: 'exchange_btn' },
  { see: 'MilitaryBook_FRAGSCHOOSE', from: 'MILITARYBOOK_EXCHANGE', tap: 'book1' },
  { see: 'MILITARYBOOK_GET', with: [3] },
);
