/*
 * Declares the login screens for a tour. An entry with "see" names a view and, for all but the
 * first, the view it is reached from; an entry with "miss" leaves a view out and says why.
 * MAIN_VIEW comes first, since most of the others start from it.
 */
import { tour } from '@test/tour/Stop';

/**
 * Both roles in the choice of roles come from this one: the second spreads it and replaces only
 * name, level and country, so a field added here reaches both.
 */
const ROLE = {
  role_name: '左右逢源',
  level: 320,
  vip: 15,
  country_id: 1,
  server_id: '1',
  user_name: 'both',
  login_name: 'both',
};

export default tour(
  { see: 'MAIN_VIEW', first: ({ player }) => player.leaveCity() },
  { see: 'NOTICE_UI', from: 'MAIN_VIEW', isFine: 'bare number' },
  { see: 'AGE_TIP_VIEW', from: 'MAIN_VIEW' },
  { see: 'SERVER_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_AGREEMENT_VIEW', from: 'MAIN_VIEW', with: () => [() => {}] },
  { see: 'LOGIN_FIRST_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_BY_ACCOUNT_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_BY_ONE_KEY_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_ACCOUNT_LIST_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_ERROR_TIPS_VIEW', from: 'MAIN_VIEW', isFine: 'bare number' },
  { see: 'LOGIN_GUEST_TIPS_VIEW', from: 'MAIN_VIEW' },
  { see: 'LOGIN_HELP_VIEW', from: 'MAIN_VIEW', isFine: 'bare number' },
  { see: 'REGISTER_VIEW', from: 'MAIN_VIEW' },
  { see: 'CHOOSE_ACCOUNT_VIEW', from: 'MAIN_VIEW' },
  { see: 'FCM_VERIFY_VIEW', from: 'MAIN_VIEW' },
  { see: 'NEW_ROLE_VIEW', from: 'MAIN_VIEW' },
  {
    miss: 'LOGIN_BY_SDK_VIEW',
    why: 'has nothing to show: the app around the page asks the player',
  },
  { miss: 'AGREEMENT_SHOW_VIEW', why: 'shows a page of whoever runs the game' },
  {
    see: 'CHOOSE_ROLE_FOR_VEXA_VIEW',
    from: 'MAIN_VIEW',
    with: [
      { roles: [ROLE, { ...ROLE, role_name: '另起炉灶', level: 9, country_id: 3 }], cb: null },
    ],
  },
  { see: 'ROLE_ATTR_ACCOUNT_VIEW', from: 'ROLE_ATTR_VIEW', tap: 'accountBtn' },
  {
    see: 'CUSTOMER_SERVICE_VIEW',
    from: 'ROLE_ATTR_VIEW',
    tap: 'serviceBtn',
    isFine: 'bare number',
  },
);
