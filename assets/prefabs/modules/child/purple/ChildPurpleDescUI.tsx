/*
 * Shows a help window with one section of 23 texts.
 */
import { HelpFrame, HelpSection } from '@/core/common/HelpFrame';

/**
 * The first 22 ids run from 7689 to 7710; 7721 lies outside that run and is appended as the last
 * rule.
 */
const RULES = [...Array.from({ length: 22 }, (_, index) => 7689 + index), 7721];

/** Rules of the purple line. */
export default (
  <HelpFrame name="ChildPurpleDescUI" title="#child.desc.text2#">
    <HelpSection texts={RULES.map((id) => `#${id}#`)} />
  </HelpFrame>
);
