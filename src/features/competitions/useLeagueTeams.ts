import { useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import { useCommand } from '@/core/useCommand';
import type { LeagueTeam } from './createLeague';

const MOST_RESULTS = 6;

/** "Lyon", then "Lyon 2": a club may enter several teams. */
function freeName(name: string, teams: readonly LeagueTeam[]): string {
  const isTaken = (wanted: string) => teams.some(team => team.name === wanted);
  if (!isTaken(name)) return name;
  let number = 2;
  while (isTaken(`${name} ${number}`)) number++;
  return `${name} ${number}`;
}

/** Finds the clubs that enter a league. One that isn't here enters by its name alone. */
export function useLeagueTeams(teams: readonly LeagueTeam[], change: (teams: LeagueTeam[]) => void) {
  const { run, isBusy } = useCommand();
  const [text, setText] = useState('');
  /** Undefined before the first search. */
  const [results, setResults] = useState<Club[]>();

  const search = () =>
    run('Recherche impossible.', async () => {
      if (text.trim()) setResults((await clubsService.searchByName(text)).slice(0, MOST_RESULTS));
    });
  function add(team: LeagueTeam): void {
    change([...teams, { ...team, name: freeName(team.name, teams) }]);
    setText('');
    setResults(undefined);
  }
  return {
    text,
    setText,
    results,
    search,
    isSearching: isBusy,
    addClub: ({ id, name }: Club) => add({ name, clubId: id }),
    addName: () => add({ name: text.trim() }),
    remove: (removed: LeagueTeam) => change(teams.filter(team => team !== removed)),
  };
}
