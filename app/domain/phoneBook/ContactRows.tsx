/*
 * Hands contacts that are already loaded to the paged list as one complete page, so it has nothing
 * more to fetch.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { PListView } from '@/widgets/lists/PListView';
import type { PhoneBookContact } from './PhoneBookContact';

interface ContactRowsProps {
  contacts: PhoneBookContact[];
  renderContact: (contact: PhoneBookContact) => ReactNode;
}

/**
 * Kept outside the component so that each drawing passes the same object.
 */
const END = { paddingBottom: ViewProps.SPACE };

/** People of the phone book, of whom there may be hundreds. */
export const ContactRows = ({ contacts, renderContact }: ContactRowsProps) => (
  <PListView
    paged={{ rows: contacts, total: contacts.length, hasMore: false, status: 'ready' }}
    renderItem={({ item }) => renderContact(item)}
    hideBottomView
    contentContainerStyle={END}
  />
);
