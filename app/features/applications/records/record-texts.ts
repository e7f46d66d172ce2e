/*
 * Holds the wording for adding, editing and deleting the records of each section. The table is
 * keyed by section, so generic code can look up its texts without branching, and a new section
 * does not compile until it has the full set. It contains text only and no logic.
 */
import type { RecordSection } from '../api/record-section';

/**
 * Every text is required, so no caller needs a fallback for a section that lacks one.
 */
interface RecordTexts {
  /** The button below the records, and the title of its dialog. */
  add: string;
  /**
   * Titles are whole phrases per section, not a shared pattern with the section name filled in,
   * because articles, nouns and word order differ between sections and between languages.
   */
  addTitle: string;
  editTitle: string;
  /**
   * Shown texts take no placeholders, so the title and the question cannot name the particular
   * record being deleted.
   */
  deleteTitle: string;
  deleteQuestion: string;
  /**
   * The three outcome messages are worded as completed actions, so they fit only after the change
   * has succeeded.
   */
  added: string;
  updated: string;
  deleted: string;
}

/**
 * None of the messages has a custom id, so Angular derives the id from the text itself. Rewording
 * an entry therefore gives it a new id, and existing translations no longer match until they are
 * updated. The texts are evaluated once, on module load, so a locale switched later does not
 * change them.
 */
export const recordTexts: Readonly<Record<RecordSection, RecordTexts>> = {
  additional_occupants: {
    add: $localize`Add occupant`,
    addTitle: $localize`Add a new occupant`,
    editTitle: $localize`Edit occupant`,
    deleteTitle: $localize`You’re about to delete this co-occupant`,
    deleteQuestion: $localize`Are you sure you want to delete co-occupant?`,
    added: $localize`Co-occupant has been created`,
    updated: $localize`A co-occupant has been updated`,
    deleted: $localize`A co-occupant has been deleted`,
  },
  pets: {
    add: $localize`Add pet`,
    addTitle: $localize`Add a new pet`,
    editTitle: $localize`Edit pet`,
    deleteTitle: $localize`You’re about to delete this pet`,
    deleteQuestion: $localize`Are you sure you want to delete pet?`,
    added: $localize`Pet has been created`,
    updated: $localize`Pet has been updated`,
    deleted: $localize`Pet has been deleted`,
  },
  vehicles: {
    add: $localize`Add vehicle`,
    addTitle: $localize`Add a new vehicle`,
    editTitle: $localize`Edit vehicle`,
    deleteTitle: $localize`You’re about to delete this vehicle`,
    deleteQuestion: $localize`Are you sure you want to delete vehicle?`,
    added: $localize`Vehicle has been created`,
    updated: $localize`Vehicle has been updated`,
    deleted: $localize`Vehicle has been deleted`,
  },
  residences: {
    add: $localize`Add residence`,
    addTitle: $localize`Add a new residence`,
    editTitle: $localize`Edit residence`,
    deleteTitle: $localize`You’re about to delete this residential history record`,
    deleteQuestion: $localize`Are you sure you want to delete this residential history record?`,
    added: $localize`A new residential history record has been added`,
    updated: $localize`A residential history record has been updated`,
    deleted: $localize`A residential history record has been deleted`,
  },
  incomes: {
    add: $localize`Add income`,
    addTitle: $localize`Add a new income`,
    editTitle: $localize`Edit income`,
    deleteTitle: $localize`You’re about to delete this income history record`,
    deleteQuestion: $localize`Are you sure you want to delete this income history record?`,
    added: $localize`A new income history record has been added`,
    updated: $localize`A income history record has been updated`,
    deleted: $localize`A income history record has been deleted`,
  },
  emergency_contacts: {
    add: $localize`Add emergency contact`,
    addTitle: $localize`Add a new emergency contact`,
    editTitle: $localize`Edit emergency contact`,
    deleteTitle: $localize`You’re about to delete this emergency contact`,
    deleteQuestion: $localize`Are you sure you want to delete emergency contact?`,
    added: $localize`A new emergency contact has been added`,
    updated: $localize`A emergency contact has been updated`,
    deleted: $localize`A emergency contact has been deleted`,
  },
  references: {
    add: $localize`Add reference`,
    addTitle: $localize`Add a new reference`,
    editTitle: $localize`Edit reference`,
    deleteTitle: $localize`You’re about to delete this reference`,
    deleteQuestion: $localize`Are you sure you want to delete reference?`,
    added: $localize`A new reference contact has been added`,
    updated: $localize`A reference has been updated`,
    deleted: $localize`A reference has been deleted`,
  },
};
