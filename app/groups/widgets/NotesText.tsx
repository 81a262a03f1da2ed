/*
 * Shows notes as one block of HTML or as a Text for each line, as readNotes decides.
 */
import { Text, ViewProps } from '@/framework';
import { HtmlText } from '@/widgets/media/HtmlText';
import { readNotes } from '../rules/readNotes';

/** What to know before joining. */
export function NotesText({ notes }: { notes: string | null | undefined }) {
  const { text, isHtml } = readNotes(notes);
  if (isHtml) return <HtmlText htmlText={String(text)} />;
  // flat() lets a single string and a list of lines take the same path.
  return [text].flat().map((line, index) => (
    <Text key={index} style={ViewProps.TEXT_NOTE}>
      {line}
    </Text>
  ));
}
