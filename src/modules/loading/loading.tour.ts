/*
 * Tells the tour which loading screen to see and which four to miss, with the reason.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'HOT_UPDATE_VIEW' },
  { miss: 'LOADING_VIEW', why: 'stands for moments only' },
  { miss: 'LOADING_REPORT_VIEW', why: 'stands for moments only' },
  { miss: 'LOADING_RES_UI', why: 'stands for moments only' },
  { miss: 'PRELOADING_UI', why: 'stands for moments only' },
);
