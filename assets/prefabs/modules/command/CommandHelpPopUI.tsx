/*
 * A help dialog of five titled sections, built from numbered text keys.
 */
import { HelpFrame, HelpSection } from '@/core/common/HelpFrame';

/**
 * Keys run without a gap from 11212 to 11230, each title just before its own texts.
 */
export default (
  <HelpFrame name="CommandHelpPopUI" title="#11209#">
    <HelpSection title="#11212#" texts={['#11213#', '#11214#', '#11215#']} />
    <HelpSection title="#11216#" texts={['#11217#']} />
    <HelpSection title="#11218#" texts={['#11219#', '#11220#', '#11221#']} />
    <HelpSection title="#11222#" texts={['#11223#']} />
    <HelpSection
      title="#11224#"
      texts={['#11225#', '#11226#', '#11227#', '#11228#', '#11229#', '#11230#']}
    />
  </HelpFrame>
);
