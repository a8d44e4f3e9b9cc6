/** The reader has saved what they like to read. */
export class PreferenceSelected {
  readonly name = "isPreference";
}
