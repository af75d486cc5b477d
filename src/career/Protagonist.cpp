/*
 * Lets the rules that both careers share act on the user's footballer. Each call goes straight to
 * the User singleton: to its model, one of its managers or the user itself. The object keeps no
 * state, so nothing here has to be brought up to date when the user's data change.
 */
#include "career/Protagonist.h"

#include "career/club/UserClubManager.h"
#include "career/inbox/UserMessageManager.h"
#include "career/player/User.h"
#include "career/player/UserAbilityManager.h"
#include "career/player/UserModel.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

namespace {

class FootballerProtagonist : public Protagonist {
public:
    std::string Name() const override { return Me().Model->Name(); }
    void AddMessage(UserMessage message) override { Me().MessageManager->AddMessage(std::move(message)); }
    void SaveData() override { RecordManager::Instance().SaveRecord(); }

    double GetMoney() const override { return Me().Model->Money; }
    void AddMoney(int addon) override { Me().AddMoney(addon); }
    bool DelMoney(int delon, bool needTips) override { return Me().DelMoney(delon, needTips); }
    int GetSalary() override { return Me().ClubManager->GetExpectedSalary(); }
    // Writes the model's field directly, whereas GetSalary asks the club manager. It does not
    // save; that is left to SaveData.
    void SetSalary(int salary) override { Me().Model->Salary = salary; }

    double GetHP() const override { return Me().Model->HP; }
    double GetMaxHP() const override { return Me().GetMaxHP(); }
    void AddHP(int addon) override { Me().AddHP(addon, true); }
    void DelHP(int delon) override { Me().DelHP(delon); }

    // Returns a copy of the ids, so that a caller can go through them and call AddAbilityExp
    // without holding on to the user's map.
    std::vector<int> GetAbilitys() const override {
        std::vector<int> ids;
        for (const auto& [id, ability] : Me().AbilityManager->AbilityDic) ids.push_back(id);
        return ids;
    }
    void AddAbilityExp(int id, int addon) override { Me().AbilityManager->AddAbilityExp(id, addon, false); }

    void AddGoodFeeling(int addon) override { Me().ClubManager->AddGoodFeeling(addon); }
    void DelGoodFeeling(int delon) override { Me().ClubManager->DelGoodFeeling(delon); }
    void AddFans(int addon) override { Me().Model->AddFans(addon); }
    void DelFans(int delon) override { Me().Model->DelFans(delon); }

private:
    static User& Me() { return User::Instance(); }
};

} // namespace

Protagonist& Protagonist::Footballer() {
    // Created at the first call and kept until the program ends. Callers get a reference and
    // cannot delete it, as the destructor of Protagonist is protected.
    static FootballerProtagonist footballer;
    return footballer;
}

} // namespace Kickvale
