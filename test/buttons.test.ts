import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

/** Requests whose buttons nobody taps twice yet. The list only gets shorter. */
const UNTAPPED = `
  AUTO_BOSOM_FRIEND_BATTLE BOSOM_FRIEND_BATTLE CHANGE_PALYER_FLAG CITY_SKIN_SELECT
  CONFIDANT_ADVANCED_SEARCH CONFIDANT_BIND CONFIDANT_DIVORCE CONFIDANT_FAMOUS_DEAL_WITH CONFIDANT_MARRY
  CONFIDANT_NPC_REWARD CONFIDANT_SEARCH CONFIDANT_TALK CONFIDANT_WIFE_RESET GENARAL_SET_BATTLE_SOLDIER
  GENERAL_SCHOOL_AWAKE_TRAIN GENERAL_SCHOOL_CHILD_RENAME GENERAL_SCHOOL_USE_GOD_BLESS GET_MUTI_BATTLE_LIMIT
  REMOVE_MEMBER_FROM_MUTI_BATTLE REQUEST_JOIN_OR_QUIT_MUTI_BATTLE REQUEST_MUTIL_BATTLE_INSPIRE
  TAKEUP_FIGHT_GENERAL
`;

const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
const read = (isWanted: (file: string) => boolean) =>
  files.filter(isWanted).map((file) => readFileSync(`src/${file}`, 'utf8'));

test('each button that rests until its answer is tapped twice somewhere', () => {
  const rows = read((file) => file.endsWith('.buttons.test.ts')).join('\n');
  const callers = read((file) => /\.tsx?$/.test(file) && !file.includes('.test.')).filter((code) =>
    code.includes('import { ask }'),
  );
  const asked = callers
    .flatMap((code) => code.match(/\bask\([^,]*|\brequest = [^;]*/g) ?? [])
    .flatMap((words) => words.match(/\bC_2_S_\w+/g) ?? []);
  const missing = asked.filter((request) => !new RegExp(`\\b${request}\\b`).test(rows));
  const known = UNTAPPED.trim().split(/\s+/);
  expect([...new Set(missing)].sort()).toEqual(known.map((name) => `C_2_S_${name}`).sort());
});
