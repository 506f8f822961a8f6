import type { List } from '../paint/List';

/** The desk on which letters are read, and what lies on it. */
export default {
  pictures: { 'ui/scenes/mail': ['{desk,sheet,letter,parcel}', 'sender/{court,scout,lord}'] },
} satisfies List;
