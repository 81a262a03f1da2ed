/** The last sentence of a practice has reached the server: what the child can do next may have changed. */
export const SUBJECT_ORAL_FINISHED = 'SUBJECT_ORAL_FINISHED';
