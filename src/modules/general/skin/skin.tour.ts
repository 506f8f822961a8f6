/*
 * Lists three skin screens to visit, one reached by a tap.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'GENERAL_COLLECTION_VIEW', with: [504] },
  { see: 'GENERAL_COLLECTION_ADDITION_VIEW', from: 'GENERAL_COLLECTION_VIEW', tap: 'btnInc' },
  { see: 'COLLECTED_GENERAL_EFFECT_VIEW', with: [611] },
);
