import type { List } from '../paint/List';

/** The light round rewards that wait to be claimed. */
export default { clips: ['effect/ui/QT008'] } satisfies List;
