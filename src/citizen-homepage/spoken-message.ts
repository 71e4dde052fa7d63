const GROUP = /\{\{.*?\|\|.*?\}\}/g;

/** "{{10pm||10 p m}}" is shown as "10pm" and read out as "10 p m". Without a spoken form, both are the same. */
export function spokenMessage(message: string): { shown: string; spoken: string } {
  const formsOf = (group: string): readonly string[] =>
    group
      .split(/\{\{|\|\||\}\}/)
      .map((form) => form.trim())
      .filter(Boolean);
  return {
    shown: message.replace(GROUP, (group) => formsOf(group)[0] ?? ''),
    spoken: message.replace(GROUP, (group) => formsOf(group)[1] ?? formsOf(group)[0] ?? ''),
  };
}
