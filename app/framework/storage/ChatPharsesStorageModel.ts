/*
 * Keeps chat phrases in a single table, each with its full record as JSON, from which reading
 * restores it; no row says whose phrase it is.
 */
import { DModel, type ModelOwner } from './DModel';

export interface ChatPhrase {
  uid: string | number;
  text: string;
}

/** The ready-made phrases of the chat. */
export class ChatPharsesStorageModel<Phrase extends ChatPhrase = ChatPhrase> extends DModel {
  constructor(controller: ModelOwner) {
    super(controller, 'chat_phrases_storage');
  }

  insert(phrase: Phrase): Promise<void> {
    return this.insertList([phrase]);
  }

  /**
   * An empty list writes nothing and leaves the stored phrases alone, because `insertRows` returns
   * early.
   */
  insertList(phrases: Phrase[]): Promise<void> {
    const rows = phrases.map((phrase) => ({ id: String(phrase.uid), text: phrase.text, json: phrase }));
    return this.insertRows(this.tableStorageName, rows);
  }

  getPhrasesList(): Promise<Phrase[]> {
    return this.read(`SELECT json FROM ${this.tableStorageName} ORDER BY rowid`, {});
  }

  clearAll(): Promise<void> {
    return this.write(`DELETE FROM ${this.tableStorageName}`);
  }
}
