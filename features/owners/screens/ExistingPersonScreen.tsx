/*
 * Searches the people of the residence and passes the chosen one on as a seed. The settled search
 * text feeds usePeopleSearch, and each match becomes a row that names the roles the person holds.
 * A tap calls tellPicked under "existing" and then goes back, so the seed reaches only a form that
 * listens for that word.
 */
import { inLine, inList, useLanguage, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { Avatar, Row } from "@/ui";
import { holds, namedIn, type PersonMatch, type PersonRole, seedOf } from "../data/people";
import { SEARCH_MIN, usePeopleSearch } from "../data/peopleReads";

/**
 * Any other value of the parameter, a missing one included, counts as "staff". The wording
 * `already.${adding}` therefore has one of three endings.
 */
const roleOf = (adding: string): PersonRole => (adding === "owner" || adding === "worker" ? adding : "staff");

/** Finds somebody whom the residence already knows, for the form that gives them another role. */
export function ExistingPersonScreen() {
  const t = useT("syndics.people.existing");
  const adding = roleOf(useParams("adding").adding);
  const search = useSearch();
  const people = usePeopleSearch(search.settled);
  const tooShort = t("tooShort");
  return (
    <ListFrame
      title={t("label")}
      closes
      list={people}
      rows={people.rows}
      keyOf={keyOf}
      renderRow={(person) => <PersonRow person={person} adding={adding} />}
      search={{ ...search, placeholder: t("search"), autoFocus: true }}
      noMatch={(asked) => ({ title: asked.length < SEARCH_MIN ? tooShort : t("none") })}
      firstUse={{ icon: "search", title: tooShort }}
      skeletons={4}
      testID="existing-person"
    />
  );
}

/**
 * Each role has a fixed place, empty when the person lacks it. An owner 5 gives "5--" and a staff
 * member 5 gives "-5-", so equal ids of different roles do not collide.
 */
const keyOf = ({ owner, staff, worker }: PersonMatch) =>
  [owner, staff, worker].map((side) => side?.id ?? "").join("-");

function PersonRow({ person, adding }: { person: PersonMatch; adding: PersonRole }) {
  const t = useT("syndics.people.existing");
  const goBack = useGoBack();
  const rolesLine = useRolesLine();
  // Somebody who has the role already stays in the list, but the row cannot be pressed and its
  // value says why.
  const known = holds(person, adding);
  const take = () => {
    tellPicked("existing", seedOf(person));
    goBack();
  };
  return (
    <Row
      leading={<Avatar name={person.name} size={36} />}
      title={person.name}
      subtitle={rolesLine(person)}
      value={known ? t(`already.${adding}`) : undefined}
      ltrValue={false}
      onPress={known ? undefined : take}
      testID={`person-${keyOf(person)}`}
    />
  );
}

/** All that a person is in the residence. */
function useRolesLine() {
  const t = useT("syndics.people.existing");
  // The job is worded in the current language. An owner without units gets the bare word, as the
  // other wording would name an empty list.
  const language = useLanguage();
  return ({ owner, staff, worker }: PersonMatch): string =>
    inLine(
      owner && (owner.units.length ? t("ownerOf", { units: inList(...owner.units) }) : t("owner")),
      staff && t("staff"),
      worker && namedIn(language, worker.job),
    );
}
