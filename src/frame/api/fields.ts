/** What the fields of the server's records hold. Any may be missing, and its numbers may come as text. */
export type Text = string | null;
export type Amount = number | string | null;
export type Id = number | string | null;
/** Yes or no, as true and false, 1 and 0, or their texts. */
export type Flag = boolean | number | string | null;

/** What the server says of a record that a write has made. */
export type CreatedRecord = { id?: Id } | null;
