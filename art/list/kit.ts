/*
 * Lists the kit's pictures from the keys of `kitMargins`.
 */
import { kitMargins } from '../kit';
import type { List } from '../paint/List';

/**
 * Cuts by length without checking, so every key must begin with `ui/kit/`.
 */
const names = Object.keys(kitMargins).map((path) => path.slice('ui/kit/'.length));

/** Parts of the interface. */
export default { pictures: { 'ui/kit': names } } satisfies List;
