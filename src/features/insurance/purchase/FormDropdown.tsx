import { SelectField } from '#/ui/forms/SelectField';

/** One of a few numbers. A value that they lack is shown as it is, until another is chosen. */
export function FormDropdown({
  label,
  data,
  value,
  onChange,
}: {
  label: string;
  data: number[];
  value: number;
  onChange: (value: number) => void;
}) {
  return (
    <SelectField
      label={label}
      items={data.map((entry) => ({ value: entry, label: String(entry) }))}
      selectedValue={value}
      defaultValue={value}
      labelPick={String(value)}
      onValueChange={(chosen) => chosen !== value && onChange(chosen)}
    />
  );
}
