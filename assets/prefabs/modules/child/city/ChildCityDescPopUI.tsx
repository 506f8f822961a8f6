/*
 * Shows a help window whose single section holds twelve consecutive texts.
 */
import { HelpFrame, HelpSection } from '@/core/common/HelpFrame';

/**
 * Index 0 gives #6517# and index 11 gives #6528#, directly after the title's #6516#.
 */
const RULES = Array.from({ length: 12 }, (_, index) => `#${6517 + index}#`);

/** Rules for governors. */
export default (
  <HelpFrame name="ChildCityDescPopUI" title="#6516#">
    <HelpSection texts={RULES} />
  </HelpFrame>
);
