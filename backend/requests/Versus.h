#pragma once

#include "backend/Request.h"

// The requests of the versus mode. Games and the service both keep to this table.
//
// All are POST to the path, in the envelope of TavoHttpService::RequestVersus, which adds "device_id" (32 letters or
// more; it is secret, as it opens the club, and a player has another one at each service), "seat", "country" and
// "package_name". Answers are {"state": 0, "message": "<JSON text>"}; below is what that text holds. With other states
// it tells people the reason, if nothing else is said. The "clubId" of another club is refused with 100. Every request
// may be sent again when its answer was lost: it counts once. Ids are whole numbers, differ from service to service and
// are never used again; times are seconds; blobs are Base64 text, "" when there is none.
//
// A club is played on one device at a time. Every request names its device as "seat". User/get gives the club to the
// device that asks; all others get 110 from then on. "isBehind" is true when another device has saved something since
// this one did, and for a new device when the club has been on another one.
//
//  GET /versus/GetSysTime/     no envelope; the answer is the time as plain digits
//
//  /versus/User/get            {}  ->  clubId clubCreateTime clubGrade clubData userData clubStatus FirstLeagueTime
//                                  isBehind saves + times + league; 105: there is no club
//  /versus/User/save           what Club/save and UserData/save have: a club and its purse change together. Older
//                                  games send the other two requests instead
//  /versus/User/find           beginning (8 letters of a former "device_id") question (32 letters or more)  ->  proof:
//                                  HMAC-SHA256 of the question with all of that id as the key; 105: no such club
//  /versus/User/move           formerKey formerSeat accountId  ->  the club has the new "device_id", the device its new
//                                  "seat"; 105
//  /versus/User/delete         {}  ->  deletes the club; its league goes on with what it last saved
//  /versus/Club/create         clubData clubName accountId  ->  clubId (above 100) clubCreateTime FirstLeagueTime
//                                  + times; 104: there is a club that has played already; 103: the address has had too
//                                  many clubs today, or the database is nearly full
//  /versus/Club/save           clubId clubGrade clubData (up to 64 KiB) clubName? clubIcon? (the rankings show them). A
//                                  season's end may move the grade by one; other changes are ignored, and the next
//                                  answer has the old grade
//  /versus/Club/getClubs       clubs: "205,206"  ->  count obj0 obj1 ..., of {clubId clubGrade clubCreateTime clubData}
//  /versus/UserData/get        clubId  ->  clubStatus; when that is 2 also userData + times + league; 1: groupTime pswd;
//                                  105
//  /versus/UserData/save       clubId userData (up to 64 KiB), clubStatus only when it changed. Only 3 (the season is
//                                  over) has an effect; the service finds out about the others by itself
//  /versus/Legend/get          clubId  ->  legendData
//  /versus/Legend/save         clubId legendData (up to 64 KiB until the club has played a season)
//
//  /versus/Enroll/enroll       clubId isRookie version pswd (0, or code + 1,000,000)  ->  groupTime, when the league
//                                  is formed, and pswd (User/get tells both, too); 1102: the game is too old; 103: as
//                                  above.
//                                  A club may leave a league that is over, or whose last round is due.
//                                  The league is formed at the next group time; with a code at the next "GroupTime"
//                                  for beginners too; at once when no other club could still enrol that has saved
//                                  anything for a day. More than 20 clubs with one code fill several leagues, in the
//                                  order in which they enrolled
//  /versus/Enroll/withdraw     clubId  ->  109: the league has begun
//
//  /versus/Season/get          clubId leagueId seasonId round?  ->  clubId leagueId isNew seasonData scheduleData; both
//                                  may be "". 108: not a league of this club, or cleared long ago
//  /versus/Season/save         clubId leagueId seasonId seasonData (up to 3 MiB, like the next)  ->  108
//  /versus/Season/getSchedule  clubId leagueId seasonId round  ->  isNew round due scheduleData: the last round that was
//                                  saved, how many can have been played by now, and "" unless there is a later round
//                                  than the game's
//  /versus/Season/saveSchedule clubId leagueId seasonId round scheduleData known?  ->  isNew; 111 with {isNew
//                                  scheduleData}: another device was first, here is what it saved; 101: the round is
//                                  not due yet; 100: VersusFixtures does not find this to be the league's rounds
//
//  A schedule has the results of all rounds, but match records only of rounds that the other side lacks. A game names
//  the last round that it knows as "round", or as "known" when it offers a schedule; the service names its own as
//  "round". Games that name no such round send and get everything.
//
//  Each save of a club, a user or a legend is answered with "saves", its number, which grows with the time. When a game
//  remembers a larger one than User/get tells, an older copy of the service's database was put back, and no device has
//  saved the club since. The game then saves all of them again, whatever "isBehind" says. While a game runs, "wasSetBack"
//  in the answer to its next save tells it the same.
//
//  A save names the last number that the game knows as "after". A request that was held up on the way, so that a newer
//  one was there first, is answered with 111 and changes nothing; only UserData/save still ends a season.
//
//  times:  sysTime, isRookie (bool) and the day tables "MatchTime" "GroupTime" "RookieTime": "0|180|360|...", seconds
//          from local midnight. Every league has a table of its own, which it keeps. DayTable counts for both sides
//  league: seasonId, 0 when the club is in none; else also leagueId leagueGroupId leagueGrade leagueCreateTime
//          leagueClubIds "205|7|206|...", always 20. It stays until the next enrolment, also when the season is over
//
//  clubStatus: 0 idle, 1 enrolled, 2 in a league, 3 its season is over. isNew is always 1: every device may offer.
//
// Rankings have the members of the answer at the top, beside "State" (capital S) and no "message". {route} is
// versus_champion, _mvp, _goal, _assist, _block or _cs. Sync wants "device_id" too: send it with RequestVersus.
//
//  /football/rank/{route}/Sync ClubId Name Icon Time Ver + scores. A title counts once in a league, the champion's only
//                                  for the club that leads it. 100 until the league's last round is saved
//  /football/rank/{route}/Get  ClubId  ->  MyRankInfo (null or a row) RankList (rows, best first, 1,000 at most)
//
//  scores: Goal Assist Block (balls won) for versus_mvp, else Score. A row is ClubId Name Icon Time Count (titles) +
//          score sums; its Icon is a text, that of a Sync a number
//
// Only where the service runs with --test (a developer's build asks for it):
//
//  /versus/Robot/addClubs      num (1..1000)  ->  enrols that number of copies of the asker's club, in its grade
//  /versus/Robot/group         {}  ->  forms the leagues of all enrolled clubs now
//  /versus/Robot/clear         {}  ->  deletes all clubs and leagues, the asker's too
namespace backend {

// VersusClubs.cpp: who plays, and with which club.
Reply GetServiceTime(const Request& request);
Reply GetVersusUser(const Request& request);
Reply SaveVersusUser(const Request& request);
Reply FindFormerClub(const Request& request);
Reply MoveClub(const Request& request);
Reply DeleteVersusUser(const Request& request);
Reply CreateClub(const Request& request);
Reply SaveClub(const Request& request);
Reply GetClubs(const Request& request);
Reply GetUserData(const Request& request);
Reply SaveUserData(const Request& request);
Reply GetLegend(const Request& request);
Reply SaveLegend(const Request& request);

// VersusLeagues.cpp: the way into a league, and its rounds.
Reply EnrollClub(const Request& request);
Reply WithdrawClub(const Request& request);
Reply GetSeason(const Request& request);
Reply SaveSeason(const Request& request);
Reply GetSchedule(const Request& request);
Reply SaveSchedule(const Request& request);

// VersusTitles.cpp: the boards of all titles ever won.
Reply AddTitle(const Request& request);
Reply GetTitles(const Request& request);

// VersusRobots.cpp: what developers test with.
Reply AddRobots(const Request& request);
Reply GroupRobots(const Request& request);
Reply ClearRobots(const Request& request);

} // namespace backend
