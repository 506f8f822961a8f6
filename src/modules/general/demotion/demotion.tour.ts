/*
 * Lists the stops of a tour through the views of demotion and inheritance, with the arguments that
 * some of them need.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  {
    see: 'DEMOTION_TOKEN_VIEW',
    // The store must hold an item of type 103, or the view receives undefined.
    with: ({ equipment }) => [
      [...equipment.storeItemsList.values()].find(({ type }) => type === 103)!,
    ],
  },
  { see: 'DEMOTION_TOKEN_CONFIRM_VIEW', with: [null, 502] },
  { see: 'DEMOTION_EXPLAIN_VIEW', from: 'DEMOTION_TOKEN_CONFIRM_VIEW' },
  {
    see: 'USE_INHERIT_TOKEN_VIEW',
    with: ({ equipment }) => [
      [...equipment.storeItemsList.values()].find(({ type }) => type === 116)!,
    ],
  },
  { see: 'INHERIT_CHOOSE_GENERAL_VIEW', from: 'USE_INHERIT_TOKEN_VIEW', with: [1] },
  { see: 'INHERIT_NOTICE_VIEW', from: 'USE_INHERIT_TOKEN_VIEW' },
);
