/*
 * Lists battle views that the tour leaves out, each with the test that covers it.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { miss: 'BATTLE_VIEW', why: 'test/battles.test.ts watches battles to their end' },
  { miss: 'BATTLE_RESULT_VIEW', why: 'test/battles.test.ts watches battles to their end' },
  { miss: 'BATTLE_GROUP_VIEW', why: 'test/battles.test.ts watches battles to their end' },
);
